/*
 * Registers the GUI_Moods template in the gui bundle; its one preset takes its light from a sky
 * material that has no texture.
 */
using Talvo.Content.Building;
using Talvo.MoodSetting;

namespace Talvo.Content.Environments;

/// <summary>The mood setter that lights the characters in menus.</summary>
internal sealed class MenuMoodSetter : IContentProvider
{
    public Task AddTo(ContentBuilder content)
    {
        var template = SceneObject.Template("GUI_Moods");
        template.Add<EnvironmentMoodSetter>().presets = [Moods.MakeMenu()];
        content.Bundle("gui").Add(template);
        return Task.CompletedTask;
    }
}
