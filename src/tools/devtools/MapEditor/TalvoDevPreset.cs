using Stage;

namespace Talvo.DevTools;

[Authored]
public sealed class TalvoDevPreset
{
    /// <summary>Has no effect, like <see cref="NoObstacles"/>.</summary>
    public bool GodMode;
    public bool NoObstacles;
    public MapEditor MapSettings = new();
}
