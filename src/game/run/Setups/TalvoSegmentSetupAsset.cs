using Stage;

namespace Talvo.Track;

/// <summary>A segment setup shared by several levels.</summary>
public class TalvoSegmentSetupAsset : DataAsset
{
    public TalvoSegmentSetupManual Setup = new();
}
