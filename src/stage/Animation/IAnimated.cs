namespace Stage;

/// <summary>A component that is updated in the animation step (step 5) of each frame while it is active.</summary>
internal interface IAnimated
{
    void Advance();
}
