using Stage;
using Talvo.Track;

namespace Talvo.Data;

/// <summary>What the player is shown in the first run with an ability.</summary>
[Authored]
public class AbilityTutorial
{
    [Authored]
    internal TutorialPopupData[] _popupData = [];

    [Authored]
    internal TalvoSegmentSetup[] _segmentsToAddAtLvlStart = [];

    public TutorialPopupData[] PopupData => _popupData;

    /// <summary>The road that the run begins with.</summary>
    public TalvoSegmentSetup[] SegmentToAddAtLvlStart => _segmentsToAddAtLvlStart;

    public void Process()
    {
        foreach (var segment in _segmentsToAddAtLvlStart)
            segment.OnValidate();
    }
}
