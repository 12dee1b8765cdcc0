namespace Talvo.Character;

/// <summary>Provides one control for a run.</summary>
public interface ControlProvider
{
    /// <summary>Null if the run does not use this control.</summary>
    IControl? GetControl();
}
