namespace Talvo.Character;

/// <summary>A way to steer the runner.</summary>
public interface IInputProfile
{
    void Init();

    /// <summary>Comes first in every frame, also while nobody asks the rest.</summary>
    void Update(float deltaTime);
    bool IsTap();
    bool DoubleTap();

    /// <summary>Gives each swipe once.</summary>
    SwipeType checkSwipe();
}
