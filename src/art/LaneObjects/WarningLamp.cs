using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A small emissive dome for the top of an obstacle.</summary>
public static class WarningLamp
{
    public static MeshBuilder Build(float radius, Color color)
    {
        var lamp = new MeshBuilder();
        lamp.AddLathe(
            [
                new(radius * 0.6f, 0),
                new(radius, radius * 0.35f),
                new(radius * 0.94f, radius * 1.2f),
                new(radius * 0.45f, radius * 1.7f),
                new(0, radius * 1.76f),
            ],
            8,
            color.Emissive(0.8f)
        );
        return lamp;
    }
}
