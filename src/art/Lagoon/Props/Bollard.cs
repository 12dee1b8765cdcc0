using Talvo.Art.Modelling;

namespace Talvo.Art.Lagoon.Props;

/// <summary>A short iron post on the quay.</summary>
public static class Bollard
{
    public static MeshBuilder Build()
    {
        var bollard = new MeshBuilder();
        bollard.AddLathe([new(0.15f, 0), new(0.11f, 0.32f), new(0.17f, 0.44f), new(0, 0.54f)], 6, Color.Hex("3E4E6C"));
        return bollard;
    }
}
