using Korvat.Utils;

namespace Korvat.GUIEngine.Components;

/// <summary>Forwards the click of a canvas button to an <see cref="EventField"/>.</summary>
public class DatabindingButton : DataBinding
{
    public void OnClick() => TaskRunner.Run(((EventField)_field!).OnClick(this), MainThread.Scheduler);
}
