namespace Stage;

/// <summary>A source of input: a window or a test script.</summary>
public interface IInputDevice
{
    /// <summary>Called once at the start of each frame.</summary>
    InputFrame Read();
}
