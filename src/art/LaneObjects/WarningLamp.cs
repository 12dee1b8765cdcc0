using Talvo.Art.Modelling;

namespace Talvo.Art.LaneObjects;

/// <summary>A flashing beacon for the top of an obstacle: a dome of coloured glass in a steel socket.</summary>
public static class WarningLamp
{
    /// <param name="radius">Radius of the glass.</param>
    /// <param name="glass">One of the lamps of <see cref="LaneObjectAtlas"/>.</param>
    public static MeshBuilder Build(float radius, UvArea glass)
    {
        const int segments = 8;
        var socketTop = 0.4f * radius;
        var dome = new MeshBuilder();
        dome.AddLathe(
            [new(radius, socketTop), new(0.97f * radius, 1.25f * radius), new(0.62f * radius, 1.85f * radius), new(0, 2.05f * radius)],
            segments,
            Color.White.Emissive(0.8f)
        );
        var lamp = new MeshBuilder().Add(dome.ProjectTexture(glass));
        lamp.AddLathe([new(1.4f * radius, 0), new(1.3f * radius, socketTop)], segments, LaneObjectColors.Steel);
        lamp.AddLathe([new(1.3f * radius, socketTop), new(radius, socketTop)], segments, LaneObjectColors.PaleSteel);
        return lamp;
    }
}
