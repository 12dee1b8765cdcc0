namespace Talvo.GUI;

/// <summary>What the player wants after a run.</summary>
public enum ResultEndType
{
    Restart,
    Next,

    /// <summary>Back to the menus.</summary>
    Continue,
}
