using Stage;

namespace Talvo.Data;

/// <summary>Something that a face says in a bubble.</summary>
[Authored]
public struct TutorialPopupData
{
    public string LocalizationId;
    public int PopupFace;
}
