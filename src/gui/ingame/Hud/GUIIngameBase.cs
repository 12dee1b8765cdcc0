using Korvat.GUIEngine;
using Korvat.GUIEngine.Components;
using Stage;
using Talvo.Player;

namespace Talvo.GUI;

/// <summary>Base class of the views of the normal HUD and the tutorial HUD.</summary>
public abstract class GUIIngameBase : GUIScreen
{
    /// <summary>Index of a floating label's animation clip for a single score gain.</summary>
    public const int FloatClip = 0;

    /// <summary>Index of a floating label's animation clip for the sum of small score gains.</summary>
    public const int SumClip = 1;

    /// <summary>Length of the <see cref="SumClip"/> animation.</summary>
    public const float SumSeconds = 0.9f;

    public DataModel<IngameFields> Fields = new();
    public RectTransform GadgetComponent = null!;
    public RectTransform VehicleComponent = null!;
    public SkillDisplaySlot GadgetSkillDisplaySlot = null!;
    public SkillDisplaySlot VehicleSkillDisplaySlot = null!;

    public override bool NeedAnalytics => false;

    public void SetGadgetProgress(float progress) => GadgetSkillDisplaySlot.SetProgress(progress);

    public void SetVehicleProgress(float progress) => VehicleSkillDisplaySlot.SetProgress(progress);

    public void SetGadgetSlot(SkillDisplayModel model) => GadgetSkillDisplaySlot.UpdateModel(model);

    public void SetVehicleSlot(SkillDisplayModel model) => VehicleSkillDisplaySlot.UpdateModel(model);

    public void SetSkillComponentsPosition(UserSettings.ControlPosition position)
    {
        GadgetComponent.AnchorAt(position);
        VehicleComponent.AnchorAt(position);
    }
}
