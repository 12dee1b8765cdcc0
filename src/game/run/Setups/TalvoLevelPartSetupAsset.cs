using Stage;

namespace Talvo.Track;

/// <summary>A stretch of track that levels share.</summary>
public class TalvoLevelPartSetupAsset : DataAsset
{
    public TalvoLevelPartSetupManual Setup = new();
}
