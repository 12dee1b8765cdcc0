namespace Talvo.Character;

/// <summary>Has one control for a run.</summary>
public interface ControlProvider
{
    /// <summary>Null for a run without it.</summary>
    IControl? GetControl();
}
