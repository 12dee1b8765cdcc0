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
            content.Bundle("gui").AddSprite(environment.PosterName, poster);
            content.Bundle("gui").AddSprite(environment.BackdropName, backdrop);
        }
    }
}
