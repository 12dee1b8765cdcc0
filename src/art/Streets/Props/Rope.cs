/*
 * Models a hanging rope as a parabola, which other props also use to place things along it. The
 * factor 4 makes the drop equal Sag at t = 0.5 and zero at both ends; at t = 0.25 it is 0.75 *
 * Sag.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>A rope that sags between two points.</summary>
public readonly record struct Rope(Vector3 From, Vector3 To, float Sag)
{
    private const float Thickness = 0.05f;

    public Vector3 PointAt(float t) => Vector3.Lerp(From, To, t) - new Vector3(0, Sag * 4 * t * (1 - t), 0);

    public MeshBuilder Build(int sections)
    {
        var rope = new MeshBuilder();
        var up = new Vector3(0, Thickness, 0);
        for (var section = 0; section < sections; section++)
        {
            var (left, right) = (PointAt(section / (float)sections), PointAt((section + 1) / (float)sections));
            rope.AddPanel(left, right, right + up, left + up, Color.White);
        }
        return rope;
    }
}
