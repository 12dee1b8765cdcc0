using Talvo.Art.Vistas;
using Talvo.Content.Building;

namespace Talvo.Content.Environments;

/// <summary>Adds the poster and the menu backdrop of every environment to the GUI bundle.</summary>
internal sealed class EnvironmentImages : IContentProvider
{
    public async Task AddTo(ContentBuilder content)
    {
        // The vistas show roads, which are in the art cache once the environments are built.
        await content.Of<EnvironmentAssets>();
        var images = await content.Make(
            "Rendering posters",
            EnvironmentDefinition.All,
            environment =>
            {
                var vista = environment.Vista();
                return (Poster: VistaImages.Poster(vista), Backdrop: VistaImages.Backdrop(vista));
            }
        );
        foreach (var (environment, (poster, backdrop)) in EnvironmentDefinition.All.Zip(images))
        {
            Add(environment.PosterName, poster);
            Add(environment.BackdropName, backdrop);
        }

        void Add(string name, byte[] image)
        {
            var texture = Texture.FromFile($"{name} texture", image);
            content.Bundle("gui").Add(new Sprite(texture, new(0, 0, texture.Width, texture.Height)) { Name = name });
        }
    }
}
