using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Containers with a walkable deck of planks, reached by a ramp.</summary>
public static class CargoDeck
{
    public const float Length = 5;
    public const float Height = 1.3f;

    private const float ContainerLength = 2.5f;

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
