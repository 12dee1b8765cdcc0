using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

public static class Signs
{
    /// <summary>Signs are slightly emissive so that they are readable in every mood.</summary>
    private const float Glow = 0.38f;

    /// <summary>Adds a sign that faces the runner, between two corners at the given z.</summary>
    public static void AddSign(this MeshBuilder mesh, Vector2 low, Vector2 high, float z, UvArea sign) =>
        mesh.AddPanel(new(low, z), new(high.X, low.Y, z), new(high, z), new(low.X, high.Y, z), Color.White.Emissive(Glow), sign);

    /// <summary>Adds the avoid sign on a red board, whose front is at the given z.</summary>
    public static void AddAvoidBoard(this MeshBuilder mesh, float bottom, float top, float z)
    {
        const float halfWidth = 0.4f;
        const float sideMargin = 0.015f;
        const float margin = 0.02f;
        mesh.AddBeveledBox(new(-halfWidth, bottom, z), new(halfWidth, top, z + 0.08f), bevel: 0.03f, Color.Hex("B01030"), edgeLight: 0.1f);
        mesh.AddSign(
            new(sideMargin - halfWidth, bottom + margin),
            new(halfWidth - sideMargin, top - margin),
            z - 0.015f,
            LaneObjectAtlas.AvoidSign
        );
    }

    /// <summary>Adds the sign and the red lamp of an obstacle to avoid.</summary>
    public static MeshBuilder WithAvoidSign(this MeshBuilder model, float signBottom, float signTop, float signZ, float lampHeight)
    {
        const float halfSign = 0.42f;
        model.AddSign(new(-halfSign, signBottom), new(halfSign, signTop), signZ, LaneObjectAtlas.AvoidSign);
        return model.Add(WarningLamp.Build(radius: 0.12f, LaneObjectAtlas.AvoidLamp), Pose.At(0, lampHeight, signZ + 0.25f));
    }
}
