using Stage;

namespace Talvo.Track;

/// <summary>Where the runner is. What the track does goes by him.</summary>
public interface IRunner
{
    Transform transform { get; }
    PathTransform PathTransform { get; }
}
