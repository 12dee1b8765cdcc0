/*
 * Builds the meshes of a laser barrier in separate parts: the pylon, the glowing beams with their
 * receiving post, and the translucent curtain. The parts share one coordinate frame whose origin
 * is under the pylon, so they line up only when placed at the same pose. Bottom fixes the vertical
 * layout, since Top, the lenses, the beams, the chevrons and the curtain are derived from it. The
 * runner looks towards +z, so details meant to be seen in front get smaller z values.
 */
using Talvo.Art.Modelling;
using Talvo.Art.Streets;

namespace Talvo.Art.LaneObjects;

/// <summary>
/// A pylon in the left lane whose beams cross the two lanes to its right, at jump or slide height. The origin is below the pylon.
/// </summary>
/// <param name="Bottom">Height of the lowest beam.</param>
public sealed record LaserFence(float Bottom, bool IsJump, Color Color)
{
    public const float BeamStart = 0.5f;
    public const float BeamEnd = 3.55f;

    /// <summary>
    /// The three beams of Low lie at 0.18, 0.43 and 0.68, and those of High at 1.24, 1.49 and 1.74.
    /// </summary>
    public static readonly LaserFence Low = new(Bottom: 0.18f, IsJump: true, LaneObjectColors.JumpDark);
    public static readonly LaserFence High = new(Bottom: 1.24f, IsJump: false, LaneObjectColors.Slide);

    private const int Beams = 3;
    private const float BeamSpacing = 0.25f;

    /// <summary>
    /// Height of the highest beam's centre line; three beams have only two gaps, hence Beams - 1.
    /// </summary>
    public float Top => Bottom + (Beams - 1) * BeamSpacing;

    public MeshBuilder BuildPylon()
    {
        var pylon = new MeshBuilder();
        pylon.AddBeveledBox(new(-0.58f, 0, -0.4f), new(0.58f, 0.2f, 0.4f), 0.05f, LaneObjectColors.Steel, 0.2f);
        pylon.AddBeveledBox(new(-0.48f, 0.2f, -0.3f), new(0.48f, 1.86f, 0.3f), 0.08f, Color.Hex("DCE4FA"), 0.1f);
        pylon.AddSign(new(-0.36f, 0.3f), new(0.36f, 1.74f), -0.315f, LaneObjectAtlas.AvoidSign);
        foreach (var height in (ReadOnlySpan<float>)[1.86f, 2])
            pylon.AddLathe([new(0.1f, height), new(0.32f, height + 0.06f), new(0.1f, height + 0.14f)], 8, Color.Hex("F0A860"));
        pylon.Add(WarningLamp.Build(0.15f, LaneObjectAtlas.AvoidLamp), Pose.At(0, 2.1f, 0));
        // The emitting lenses sit at BeamStart, so they cover the left ends of the beams.
        return pylon.Add(BuildLenses(), Pose.At(BeamStart, 0, 0));
    }

    /// <summary>The beams with their chevrons, and the post at the far edge of the road that receives them.</summary>
    public MeshBuilder BuildBeams()
    {
        var beams = new MeshBuilder().Add(BuildLenses(), Pose.At(BeamEnd, 0, 0));
        beams.AddBeveledBox(new(BeamEnd, 0, -0.08f), new(BeamEnd + 0.14f, Top + 0.2f, 0.08f), 0.03f, LaneObjectColors.Steel, 0.2f);
        // The 0.01 margin keeps the top beam when repeated float addition lands slightly above
        // Top. It must stay below BeamSpacing, or a fourth beam without a lens would appear.
        for (var y = Bottom; y < Top + 0.01f; y += BeamSpacing)
        {
            beams.AddBox(new(BeamStart, y - 0.055f, -0.01f), new(BeamEnd, y + 0.055f, 0.03f), Color.Emissive(1));
            // The thin, paler core ends at z -0.01, exactly where the wide beam starts, so it
            // shows in front of it.
            beams.AddBox(new(BeamStart, y - 0.016f, -0.03f), new(BeamEnd, y + 0.016f, -0.01f), Color.Lighter(0.4f).Emissive(1));
        }

        var chevron = new MeshBuilder();
        chevron.AddExtrusion(
            [new(-0.26f, -0.19f), new(0, 0.02f), new(0.26f, -0.19f), new(0.26f, -0.02f), new(0, 0.19f), new(-0.26f, -0.02f)],
            near: -0.08f,
            far: -0.04f,
            Color.White.Emissive(1),
            Color
        );
        // Two chevrons flank the centre of each crossed lane, halfway up the beams. The shape
        // points up for a jump, and a roll of 180 degrees turns it down for a slide.
        foreach (
            var x in (ReadOnlySpan<float>)
                [
                    RoadLayout.LaneWidth - 0.33f,
                    RoadLayout.LaneWidth + 0.33f,
                    2 * RoadLayout.LaneWidth - 0.33f,
                    2 * RoadLayout.LaneWidth + 0.33f,
                ]
        )
            beams.Add(chevron, Pose.At(x, (Bottom + Top) / 2, 0, roll: IsJump ? 0 : 180));
        return beams;
    }

    /// <summary>The translucent sheet of light between the beams.</summary>
    public MeshBuilder BuildCurtain()
    {
        var curtain = new MeshBuilder();
        var (low, high) = (Bottom - 0.2f, Top + 0.2f);
        // A narrow strip from the middle of the blurred box fades the light at top and bottom but
        // not along the beams.
        var softBand = SoftSpriteAtlas.BoxShadow.Part(0.45f, 0.05f, 0.55f, 0.95f);
        curtain.AddPanel(
            new(BeamStart, low, 0),
            new(BeamEnd, low, 0),
            new(BeamEnd, high, 0),
            new(BeamStart, high, 0),
            Color.Fade(0.45f),
            softBand
        );
        return curtain;
    }

    private MeshBuilder BuildLenses()
    {
        var lenses = new MeshBuilder();
        for (var beam = 0; beam < Beams; beam++)
            lenses.AddBall(new(0, Bottom + beam * BeamSpacing, 0), new(0.09f), Color.White.Emissive(0.9f), 5, 3);
        return lenses;
    }
}
