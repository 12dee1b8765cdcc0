using System.Numerics;

namespace Talvo.Character;

/// <summary>A movement state. While playing, it drives one coordinate of the runner's offset from the track position.</summary>
/// <param name="speed">Forward speed.</param>
public abstract class State(float speed)
{
    /// <summary>Invoked when the state finishes.</summary>
    public Action? OnEnd { get; set; }

    public float Speed { get; } = speed;
    public bool IsPlaying { get; private set; }
    public abstract CharacterStateType Type { get; }

    /// <param name="position">The runner's offset.</param>
    /// <param name="deltaTime">Frame time.</param>
    /// <param name="groundHeight">Ground height above the track position.</param>
    /// <returns>The new value of the driven coordinate.</returns>
    public abstract float UpdatePosition(Vector3 position, float deltaTime, float groundHeight);

    /// <param name="start">Initial value of the driven coordinate.</param>
    public virtual void Play(float start = 0) => IsPlaying = true;

    public virtual void Stop() => IsPlaying = false;

    public virtual void Destroy() => OnEnd = null;

    public virtual bool IsOnCoolDown() => false;

    public virtual void UpdateCoolDown(float deltaTime) { }

    public virtual void ResetCoolDown() { }

    /// <summary>Resets the state's progress.</summary>
    public virtual void ResetState() { }
}
