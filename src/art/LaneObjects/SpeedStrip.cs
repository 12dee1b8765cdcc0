using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>Booster plates on the ground.</summary>
public static class SpeedStrip
{
    public static MeshBuilder Build(int plates = 3)
    {
        var strip = new MeshBuilder();
        for (var plate = 0; plate < plates; plate++)
        {
            var (near, far) = (plate * 1.05f, plate * 1.05f + 1);
            strip.AddPanel(
                new(-0.55f, 0.02f, near),
                new(0.55f, 0.02f, near),
                new(0.55f, 0.02f, far),
                new(-0.55f, 0.02f, far),
                Color.White.Emissive(0.5f),
                LaneObjectAtlas.ForwardSign
            );
        }
        return strip;
    }
}
