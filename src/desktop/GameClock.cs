using Stage;

namespace Talvo.Desktop;

/// <summary>Lets the server live in the time of the game, which a script may set.</summary>
internal sealed class GameClock : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => Clock.UtcNow;
}
