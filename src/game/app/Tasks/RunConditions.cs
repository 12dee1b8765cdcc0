using Korvat.Json;
using Talvo.GameMode;

namespace Talvo;

/// <summary>The ids that decide which tasks and achievements a run counts for. An id is 0 if the run has no such thing.</summary>
internal readonly record struct RunConditions(uint GameMode, uint Character, uint Gadget, uint Vehicle, uint Boss)
{
    public JArray References => [GameMode, Character, Gadget, Vehicle];

    public static RunConditions Of(GmBase gameMode) =>
        new(
            gameMode.GameModeData?.ID ?? 0,
            gameMode.Runner.ID,
            gameMode.Runner.Gadgets.Keys.FirstOrDefault()?.ID ?? 0,
            gameMode.Runner.Vehicles.Keys.FirstOrDefault()?.ID ?? 0,
            gameMode.LevelData?.BossReference ?? 0
        );
}
