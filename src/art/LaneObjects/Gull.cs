/*
 * Builds a small gull in two poses. Both start from BuildBody, which supplies body, head, beak and
 * legs, and then add their own wings to that mesh: folded ones as flattened balls, spread ones as
 * flat sheets.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A sitting or flying gull that faces the runner, with its feet at the origin.</summary>
public static class Gull
{
    private static readonly Color Grey = Color.Hex("A9BBD8");

    public static MeshBuilder BuildSitting()
    {
        var gull = BuildBody();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            gull.AddBall(new(side * 0.085f, 0.2f, 0.04f), new(0.035f, 0.075f, 0.17f), Grey, 5, 4);
        return gull;
    }

    public static MeshBuilder BuildFlying()
    {
        var gull = BuildBody();
        // Each wing is added twice, with normals up and then down, so that it has shading for
        // views from above and from below.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        foreach (var towards in (ReadOnlySpan<float>)[-1, 1])
        {
            var up = new Vector3(0, towards, 0);
            gull.AddQuad(
                gull.AddVertex(new(side * 0.06f, 0.22f, -0.08f), up, Grey),
                gull.AddVertex(new(side * 0.34f, 0.34f, -0.04f), up, Grey),
                gull.AddVertex(new(side * 0.34f, 0.34f, 0.12f), up, Grey),
                gull.AddVertex(new(side * 0.06f, 0.22f, 0.14f), up, Grey)
            );
            // The triangle repeats the quad's outer edge with vertices of its own, so the wing has
            // no gap. Its colour runs from grey to the dark tip at x = 0.62.
            gull.AddTriangle(
                gull.AddVertex(new(side * 0.34f, 0.34f, -0.04f), up, Grey),
                gull.AddVertex(new(side * 0.62f, 0.28f, 0.1f), up, Color.Hex("3A4666")),
                gull.AddVertex(new(side * 0.34f, 0.34f, 0.12f), up, Grey)
            );
        }
        return gull;
    }

    private static MeshBuilder BuildBody()
    {
        var gull = new MeshBuilder();
        gull.AddBall(new(0, 0.2f, 0.03f), new(0.09f, 0.09f, 0.18f), Color.White, 7, 5);
        gull.AddBall(new(0, 0.33f, -0.11f), new(0.065f), Color.White, 6, 4);
        gull.AddBall(new(0, 0.32f, -0.19f), new(0.018f, 0.018f, 0.05f), Color.Hex("FFA02E"), 4, 3);
        // One box stands for both legs. Its top is left out because it ends at 0.13, inside the
        // body, which reaches down to 0.11.
        gull.AddBox(new(-0.03f, 0, 0), new(0.03f, 0.13f, 0.02f), Color.Hex("FFA02E"), hasTop: false);
        return gull;
    }
}
