using Talvo.Art.Modelling;

namespace Talvo.Art.Figures.Agents;

public sealed partial class AgentFigure
{
    /// <summary>
    /// Creates strands of hair that stand on end, to be displayed over the agent's normal hair. The vertices are relative to the head
    /// joint. Returns null for an agent with a hat.
    /// </summary>
    public static Mesh? MakeStandingHair(AgentLook look)
    {
        const int strands = 16;
        const float goldenAngle = 2.4f;
        const float faceDepth = 0.45f;
        if (look.Accessories.HasFlag(Accessories.BowlerHat))
            return null;
        var hair = new MeshBuilder();
        for (var strand = 0; strand < strands; strand++)
        {
            var height = 1 - strand / (float)strands;
            var (sin, cos) = MathF.SinCos(strand * goldenAngle);
            var outward = new Vector3(cos * MathF.Sqrt(1 - height * height), height, sin * MathF.Sqrt(1 - height * height));
            if (outward.Z < faceDepth)
                hair.AddTube([outward * 0.12f, outward * 0.31f], along => float.Lerp(0.05f, 0.002f, along), 4, look.Hair);
        }
        var headToJoint = HeadToFigure * Matrix4x4.CreateTranslation(-AgentSkeleton.PositionOf(AgentJoint.Head));
        return new MeshBuilder().Add(hair, headToJoint).ToMesh("Standing hair");
    }

    private void AddHair()
    {
        var hairdo = _look.Hairdo;
        var hair = OnHead(hairdo.Shape);
        var shade = _look.Hair.Mix(_look.Skin, 0.10f).Times(0.74f);
        AddSolid(
            hair,
            Wears(Accessories.BowlerHat) ? Pick(360, 1400) : Pick(620, 2600),
            point => _look.Hair.Mix(shade, SmoothRamp.Between(0, 0.016f, hairdo.Locks(ToHead(point)))),
            WithHead,
            0.0125f,
            0.007f
        );
        // Partings are strips, because they are thinner than the mesh resolution.
        foreach (var (from, to) in hairdo.Partings)
        {
            AddOnHead(hair, -1, (1, 1), (9, 24), along => Edge(along, -1), along => Edge(along, 1), 0.0035f, _look.Hair.Times(0.55f));

            Vector2 Edge(float along, int side)
            {
                var place = Vector2.Lerp(from, to, along);
                return FromHead(place.X + side * 0.0045f * (1 - along * 0.8f), place.Y);
            }
        }
    }
}
