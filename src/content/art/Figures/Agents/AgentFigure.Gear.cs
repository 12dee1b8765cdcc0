/*
 * Adds the box on the agent's back and the strap that runs diagonally over the trunk. The box is
 * modelled round its own origin and then posed on the chest joint, while the strap is laid on the
 * surface of AgentBody.Trunk.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Painting;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    private static readonly Color Steel = Color.Hex("46537A");

    /// <summary>The gadget on the back: its lit cell is one of the three signals that show the agent from behind.</summary>
    private void AddGear()
    {
        var box = new MeshBuilder();
        box.AddBeveledBox(new(-0.066f, -0.052f, -0.034f), new(0.066f, 0.052f, 0.02f), 0.014f, Steel, 0.25f);
        // The cell reaches 0.009 beyond the box's face and 0.004 into it, so no gap shows.
        box.AddBeveledBox(new(-0.042f, -0.014f, -0.043f), new(0.042f, 0.014f, -0.03f), 0.004f, _look.Cell.Glowing(1), 0.3f);
        _mesh.Add(new MeshBuilder().Add(box, Pose.At(0, 1.200f, -0.133f, pitch: 5)), OnChest);

        Vector2 shoulder = new(-0.176f, 1.365f),
            waist = new(0.112f, 1.015f);
        // Perpendicular to the strap, which is therefore 0.038 wide.
        var half = Vector2.Normalize(new(shoulder.Y - waist.Y, waist.X - shoulder.X)) * 0.019f;
        AddStrip(
            AgentBody.Trunk,
            -1,
            (2, 2),
            (7, 18),
            along => Vector2.Lerp(shoulder, waist, along) - half,
            along => Vector2.Lerp(shoulder, waist, along) + half,
            0.004f,
            Steel,
            AgentSkin.Trunk,
            0.004f
        );
    }
}
