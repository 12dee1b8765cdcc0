namespace Talvo.GUI;

/// <summary>The player's choice on the result screen.</summary>
public enum ResultEndType
{
    Restart,
    Next,

    /// <summary>Returns to the menus.</summary>
    Continue,
}
