namespace Talvo.Character;

/// <summary>An input scheme for steering the runner.</summary>
public interface IInputProfile
{
    void Init();

    /// <summary>Called first in every frame, even while input is blocked.</summary>
    void Update(float deltaTime);
    bool IsTap();
    bool DoubleTap();

    /// <summary>Returns each swipe only once.</summary>
    SwipeType checkSwipe();
}
