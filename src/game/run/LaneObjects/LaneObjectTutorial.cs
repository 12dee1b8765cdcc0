using Talvo.Data;
using Talvo.Tutorials;

namespace Talvo.Track;

/// <summary>Triggers a step of the tutorial run.</summary>
public class LaneObjectTutorial : LaneObjectBase
{
    public IngameTutorialStep.Events TutorialEvent;
    public override LaneObjectType Type => LaneObjectType.Tutorial;
}
