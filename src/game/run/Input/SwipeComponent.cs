namespace Talvo.Character;

/// <summary>Reports the current horizontal swipe to its view's controller.</summary>
public class SwipeComponent : SwipeArea
{
    /// <summary>While this is false, the component keeps its last values.</summary>
    public bool IsEnabled { get; set; } = true;

    /// <summary>The travel as a fraction of the window's width, positive to the right; 0 without a swipe.</summary>
    public float SwipeVector { get; private set; }

    public void Reset() => (IsSwiping, SwipeVector) = (false, 0);

    public override void Tick(float dt)
    {
        if (!IsEnabled)
            return;
        TrackPointer();
        SwipeVector = Travel;
    }
}
