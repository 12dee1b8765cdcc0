namespace Korvat.UI;

public sealed class UIButton : UIControl
{
    public Dispatch OnClick { get; } = new();

    /// <summary>Always empty; a button's caption is a <see cref="UIText"/> below it.</summary>
    public string text
    {
        get => "";
        set { }
    }

    internal override void OnClicked() => OnClick.Raise();
}
