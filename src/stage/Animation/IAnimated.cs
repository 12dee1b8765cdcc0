namespace Stage;

/// <summary>A component that moves something in step 5 of each frame in which it takes part.</summary>
internal interface IAnimated
{
    void Advance();
}
