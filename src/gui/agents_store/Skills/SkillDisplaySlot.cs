namespace Talvo.GUI;

/// <summary>Hosts a skill widget. It gets its model from code or from a <see cref="SkillField"/>.</summary>
public class SkillDisplaySlot : DisplaySlot<SkillDisplayModel, SkillDisplayController, GUISkillDisplay>
{
    /// <inheritdoc cref="SkillDisplayController.SetProgress"/>
    public void SetProgress(float progress) => _controller?.SetProgress(progress);

    public void PlayUpgrade() => _controller?.PlayUpgrade();
}
