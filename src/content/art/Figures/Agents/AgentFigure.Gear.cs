using System.Numerics;
using Stage;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private static readonly Color Steel = Dye.Of(0x46537A);

    /// <summary>The gadget on the back: its lit cell is one of the three signals that show the agent from behind.</summary>
    private void AddGear()
    {
        var place = new Vector3(0, 1.200f, -0.140f);
        AddBox(place, new(0.066f, 0.052f, 0.027f), 0.014f, Pick(60, 300), Steel);
        AddBox(place - new Vector3(0, 0, 0.027f), new(0.042f, 0.014f, 0.008f), 0.004f, Pick(24, 100), _look.Cell with { A = 0 });

        Vector2 shoulder = new(-0.176f, 1.365f),
            hip = new(0.140f, 0.985f);
        var half = Vector2.Normalize(new(shoulder.Y - hip.Y, hip.X - shoulder.X)) * 0.019f;
        var strap = Sheet.On(
            AgentBody.Trunk,
            -1,
            2,
            Pick(6, 18),
            along => Vector2.Lerp(shoulder, hip, along) - half,
            along => Vector2.Lerp(shoulder, hip, along) + half,
            0.004f,
            0.004f
        );
        _mesh.Add(strap, _ => Steel, AgentSkin.Trunk);
    }

    private void AddBox(Vector3 center, Vector3 half, float rounding, int triangles, Color color) =>
        AddSolid(
            point => Distance.FromBox(point, center, half, rounding),
            triangles,
            color,
            _ => AgentSkin.Of(AgentJoint.Chest),
            0.0075f,
            0.004f
        );
}
