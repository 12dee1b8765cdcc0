using Talvo.Data;
using Talvo.Tutorials;

namespace Talvo.Track;

/// <summary>A place at which the first run explains something or asks for something.</summary>
public class LaneObjectTutorial : LaneObjectBase
{
    public IngameTutorialStep.Events TutorialEvent;
    public override LaneObjectType Type => LaneObjectType.Tutorial;
}
