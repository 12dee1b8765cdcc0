using Stage;

namespace Talvo.Data;

/// <summary>A tutorial speech bubble: its text and the speaker's portrait.</summary>
[Authored]
public struct TutorialPopupData
{
    public string LocalizationId;
    public int PopupFace;
}
