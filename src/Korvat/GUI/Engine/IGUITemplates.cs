namespace Korvat.GUIEngine;

/// <summary>The part of the game's asset catalogs that the GUI needs. Each member returns null if the template is missing.</summary>
public interface IGUITemplates : IService
{
    SceneObject? ProgressBarTemplate { get; }
    SceneObject? InputFieldTemplate { get; }

    /// <param name="name">The name of the view's class.</param>
    SceneObject? LoadViewTemplate(string name);
}
