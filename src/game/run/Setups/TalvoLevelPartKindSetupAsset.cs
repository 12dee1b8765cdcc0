using Stage;

namespace Talvo.Track;

/// <summary>A part kind setup shared by several levels.</summary>
public class TalvoLevelPartKindSetupAsset : DataAsset
{
    public TalvoLevelPartKindSetupManual Setup = new();
}
