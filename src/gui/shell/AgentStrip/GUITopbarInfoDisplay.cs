using Korvat.GUIEngine;

namespace Talvo.GUI;

/// <summary>The strip with an agent's portrait, name and skills at the top of the mission screens.</summary>
public class GUITopbarInfoDisplay : GUIDisplay
{
    public DataModel<TopbarInfoDisplayField> Fields = new();
    public SkillDisplaySlot SkillDisplaySlot1 = null!;
    public SkillDisplaySlot SkillDisplaySlot2 = null!;
    public SkillDisplaySlot SkillDisplaySlot3 = null!;
    public SkillDisplaySlot SkillDisplaySlot4 = null!;

    public void SetSkillSlot(SkillDisplayModel model, int index) => GetDisplaySlotByIndex(index).UpdateModel(model);

    public SkillDisplaySlot GetDisplaySlotByIndex(int index) =>
        index switch
        {
            0 => SkillDisplaySlot1,
            1 => SkillDisplaySlot2,
            2 => SkillDisplaySlot3,
            3 => SkillDisplaySlot4,
            _ => throw new ArgumentOutOfRangeException(nameof(index), index, "The agent strip has four skill slots."),
        };
}

public class TopbarInfoDisplayField : DisplayField
{
    public DataField CharacterIcon = null!;
    public DataField CharacterName = null!;
}
