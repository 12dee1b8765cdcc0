/*
 * Places a raised strip with a front face across the road every 0.9 m, wherever the course rises
 * or falls enough.
 */
using Talvo.Art.Modelling;

namespace Talvo.Art.Streets.Props;

/// <summary>White step edges across the sloping parts of a road.</summary>
public static class StepEdges
{
    private const float Depth = 0.16f;
    private const float Rise = 0.05f;

    public static MeshBuilder Build(StreetCourse course, float from, float to)
    {
        const float stepLength = 0.9f;
        var edges = new MeshBuilder();
        for (var z = from; z < to; z += stepLength)
        {
            var (height, next) = (course.HeightAt(z), course.HeightAt(z + Depth));
            // Skips nearly level road. A slope of 0.15 changes the height by 0.135 over one step
            // and gets an edge, but a slope of 0.05 changes it by 0.045 and gets none.
            if (MathF.Abs(course.HeightAt(z + stepLength) - height) < 0.05f)
                continue;
            var (near, far) = (new Vector3(0, height + Rise, z), new Vector3(0, next + Rise, z + Depth));
            var side = new Vector3(RoadLayout.HalfWidth, 0, 0);
            edges.AddPanel(near - side, near + side, far + side, far - side, StreetColors.PaleStone);
            // The front face ends 0.05 below the road, so that no gap opens under it.
            edges.AddPanel(
                near - side - new Vector3(0, Rise + 0.05f, 0),
                near + side - new Vector3(0, Rise + 0.05f, 0),
                near + side,
                near - side,
                StreetColors.PaleStone.Times(0.8f)
            );
        }
        return edges;
    }
}
