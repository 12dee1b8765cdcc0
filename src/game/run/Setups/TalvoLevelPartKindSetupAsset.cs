using Stage;

namespace Talvo.Track;

/// <summary>The stretches of one kind, shared by levels.</summary>
public class TalvoLevelPartKindSetupAsset : DataAsset
{
    public TalvoLevelPartKindSetupManual Setup = new();
}
