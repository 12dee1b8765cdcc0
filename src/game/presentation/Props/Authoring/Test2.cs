using Stage;
using Talvo.Track;

namespace Talvo.Props;

/// <summary>Authoring aid that computes the grid position of a road's first lane object.</summary>
public class Test2 : Script
{
    public GridTransform? gridTransform { get; private set; }

    public void Test()
    {
        var laneObject = SceneObject.GetInChildren<LaneObjectBase>()!.Transform;
        gridTransform = GridTransform.Get(SceneObject.Get<Road>()!, new(laneObject.Position, laneObject.Rotation));
    }
}
