using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

public static class Signs
{
    /// <summary>Signs are slightly emissive so that they are readable in every mood.</summary>
    private const float Glow = 0.38f;

    /// <summary>Adds a sign that faces the runner, between two corners at the given z.</summary>
    public static void AddSign(this MeshBuilder mesh, Vector2 low, Vector2 high, float z, UvArea sign) =>
        mesh.AddPanel(new(low, z), new(high.X, low.Y, z), new(high, z), new(low.X, high.Y, z), Color.White.Emissive(Glow), sign);
}
