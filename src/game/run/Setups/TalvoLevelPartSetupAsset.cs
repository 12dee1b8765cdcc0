using Stage;

namespace Talvo.Track;

/// <summary>A part setup shared by several levels.</summary>
public class TalvoLevelPartSetupAsset : DataAsset
{
    public TalvoLevelPartSetupManual Setup = new();
}
