using Stage;

namespace Talvo.DevTools;

/// <summary>The settings of a test run.</summary>
[Authored]
public sealed class MapEditor
{
    /// <summary>The agent's balance id.</summary>
    public uint Character;

    /// <summary>The environment's balance id.</summary>
    public uint Environment;

    /// <summary>An index into the environment's moods.</summary>
    public int Mood;

    /// <summary>The scheme's id. It must not be zero, but does not affect the run.</summary>
    public uint Scheme;

    public bool IsValid() => Character != 0 && Environment != 0 && Scheme != 0;
}
