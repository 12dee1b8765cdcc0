namespace Korvat.UI;

/// <summary>A request that the <see cref="UIService"/> performs in its next tick.</summary>
public abstract class PanelOp
{
    public abstract void Perform(UIService service);
}
