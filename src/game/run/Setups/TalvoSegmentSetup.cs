using Stage;

namespace Talvo.Track;

/// <summary>The rules by which a stretch of road is drawn.</summary>
[Authored]
public class TalvoSegmentSetup
{
    public void OnValidate() { }
}
