using Stage;

namespace Talvo.Track;

/// <summary>The runner's position, which drives the spawning and despawning of roads and lane objects.</summary>
public interface IRunner
{
    Transform transform { get; }
    PathTransform PathTransform { get; }

    /// <summary>Metres travelled in this run.</summary>
    float Distance { get; }

    bool IsFlyMode();
}
