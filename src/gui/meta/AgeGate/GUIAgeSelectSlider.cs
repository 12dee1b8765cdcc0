using Korvat.GUIEngine.Components;
using Stage;

namespace Talvo.GUI;

/// <summary>The age slider. Its maximum stands for all higher ages, so a maximum of 99 reads "98+".</summary>
public class GUIAgeSelectSlider : GUISlider_new
{
    public TextLabel ShownValue = null!;

    private string? _maximumText;

    private int Age => lbl_Input.GetField()?.AsInt() ?? 0;

    /// <summary>If the bound field already holds an age, the slider starts at that age.</summary>
    protected override void OnStart()
    {
        if (Age > 0)
            startValue = Age;
        base.OnStart();
    }

    /// <summary>Below the maximum, the label's binding shows the age.</summary>
    protected override void OnValueUpdated()
    {
        if (value >= maxValue)
            ShownValue.Text = _maximumText ??= $"{Age - 1}+";
    }
}
