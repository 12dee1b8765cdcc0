using Stage;

namespace Talvo.DevTools;

/// <summary>Offers a test run as a developer command that is named after this object.</summary>
public sealed class TalvoDevObject : Script
{
    public TalvoDevPreset Preset = new();
}
