namespace Talvo.Content.Building;

/// <summary>
/// Provides authored content: templates, scenes, catalogs, textures or sounds. The builder discovers every implementation by reflection,
/// instantiates it and calls it once. Set the serialized fields of real components and add the template to a bundle. Referenced meshes,
/// materials and textures are packed automatically and stay shared, so only assets that code loads by name need adding. docs/recipes.md has
/// an example.
/// </summary>
internal interface IContentProvider
{
    Task AddTo(ContentBuilder content);
}
