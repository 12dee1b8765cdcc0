using Stage;

namespace Talvo.Track;

/// <summary>A segment setup that levels share.</summary>
public class TalvoSegmentSetupAsset : DataAsset
{
    public TalvoSegmentSetupManual Setup = new();
}
