using System.Numerics;

namespace Talvo.Character;

/// <summary>A way of moving on foot. While it plays it sets one coordinate of the runner's offset from his place on the track.</summary>
/// <param name="speed">Along the track.</param>
public abstract class State(float speed)
{
    /// <summary>Comes when it has played to its end.</summary>
    public Action? OnEnd { get; set; }

    public float Speed { get; } = speed;
    public bool IsPlaying { get; private set; }
    public abstract CharacterStateType Type { get; }

    /// <param name="position">The runner's offset.</param>
    /// <param name="deltaTime">Of the frame.</param>
    /// <param name="groundHeight">The ground above his place on the track.</param>
    /// <returns>The new value of its coordinate.</returns>
    public abstract float UpdatePosition(Vector3 position, float deltaTime, float groundHeight);

    /// <param name="start">Where its coordinate begins.</param>
    public virtual void Play(float start = 0) => IsPlaying = true;

    public virtual void Stop() => IsPlaying = false;

    public virtual void Destroy() => OnEnd = null;

    /// <summary>Whether it is too soon to play it again.</summary>
    public virtual bool IsOnCoolDown() => false;

    public virtual void UpdateCoolDown(float deltaTime) { }

    public virtual void ResetCoolDown() { }

    /// <summary>Forgets how far it has played.</summary>
    public virtual void ResetState() { }
}
