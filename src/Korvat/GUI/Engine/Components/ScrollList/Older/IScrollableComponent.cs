namespace Korvat.GUIEngine.Components;

/// <summary>A scrollable inside another one, whose mask must be refreshed when the outer one moves.</summary>
public interface IScrollableComponent
{
    void UpdateMask(bool rescanForMaskables);
}
