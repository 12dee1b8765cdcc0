/*
 * Adds each shader in Shaders.All to the content's resources, with its name prefixed by "shaders/"
 * as the key.
 */
using Talvo.Content.Building;

namespace Talvo.Content;

/// <summary>Packs the shaders under their names.</summary>
internal sealed class ShaderContent : IContentProvider
{
    public Task AddTo(ContentBuilder content)
    {
        foreach (var shader in Shaders.All)
            content.Resources.Add("shaders/" + shader.Name, shader);
        return Task.CompletedTask;
    }
}
