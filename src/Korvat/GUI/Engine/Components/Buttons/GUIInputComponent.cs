namespace Korvat.GUIEngine.Components;

/// <summary>A tap target without a binding: it only raises an event.</summary>
public class GUIInputComponent : Script, IInputComponent
{
    public bool CanTap = true;

    public Dispatch OnClick { get; } = new();

    public bool UseOnTap() => CanTap;

    public void OnTap(Camera camera) => OnClick.Raise();

    public void OnPush(Camera camera) { }
}
