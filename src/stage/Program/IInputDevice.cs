namespace Stage;

/// <summary>Where input comes from: a window, or the script of a test.</summary>
public interface IInputDevice
{
    /// <summary>Comes once at the beginning of each frame.</summary>
    InputFrame Read();
}
