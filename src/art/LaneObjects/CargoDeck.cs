using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Containers with a walkable deck of planks, reached by a ramp.</summary>
public static class CargoDeck
{
    public const float Length = 5;
    public const float Height = 1.3f;

    private const float ContainerLength = 2.5f;

    /// <summary>A deck without a ramp in front of it carries the avoid sign.</summary>
    public static MeshBuilder BuildFront()
    {
        var deck = Build();
        foreach (var x in (ReadOnlySpan<float>)[-0.58f, 0.02f])
            deck.AddSign(new(x, 0.06f), new(x + 0.56f, Height - 0.12f), -0.01f, LaneObjectAtlas.AvoidSign);
        return deck;
    }

    public static MeshBuilder Build()
    {
        var deck = new MeshBuilder();
        for (var z = 0f; z < Length - 0.1f; z += ContainerLength)
        {
            deck.AddBox(
                new(-0.6f, 0, z + 0.03f),
                new(0.6f, Height - 0.1f, z + ContainerLength - 0.03f),
                Color.White,
                LaneObjectAtlas.Container,
                hasTop: false
            );
            deck.AddBox(new(-0.66f, Height - 0.1f, z), new(0.66f, Height, z + ContainerLength), Color.White, LaneObjectAtlas.Planks);
        }
        return deck;
    }
}
