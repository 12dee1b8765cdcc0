using Stage;
using Talvo.Track;

namespace Talvo.Props;

/// <summary>Shows the builder of a road where on its lanes the first lane object below it stands.</summary>
public class Test2 : Script
{
    public GridTransform? gridTransform { get; private set; }

    public void Test()
    {
        var thing = SceneObject.GetBelow<LaneObjectBase>()!.Transform;
        gridTransform = GridTransform.Get(SceneObject.Get<Road>()!, new(thing.Position, thing.Rotation));
    }
}
