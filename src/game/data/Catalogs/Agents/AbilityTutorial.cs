using Stage;
using Talvo.Track;

namespace Talvo.Data;

/// <summary>The tutorial shown in the first run with an ability.</summary>
[Authored]
public class AbilityTutorial
{
    [Authored]
    internal TutorialPopupData[] _popupData = [];

    [Authored]
    internal TalvoSegmentSetup[] _segmentsToAddAtLvlStart = [];

    public TutorialPopupData[] PopupData => _popupData;

    /// <summary>The road segments at the start of that run.</summary>
    public TalvoSegmentSetup[] SegmentToAddAtLvlStart => _segmentsToAddAtLvlStart;

    public void Process()
    {
        foreach (var segment in _segmentsToAddAtLvlStart)
            segment.OnValidate();
    }
}
