using Talvo.Art.Vistas;
using Talvo.Content.Building;

namespace Talvo.Content.Environments;

/// <summary>Adds the poster and the menu backdrop of every environment's moods to the GUI bundle.</summary>
internal sealed class EnvironmentImages : IContentProvider
{
    public async Task AddTo(ContentBuilder content)
    {
        // The vistas show roads, which are in the art cache once the environments are built.
        await content.Of<EnvironmentAssets>();
        var views = EnvironmentDefinition
            .All.SelectMany(environment => environment.Moods.Select((_, mood) => (environment, mood)))
            .ToList();
        var images = await content.Make(
            "Rendering posters",
            views,
            view =>
            {
                var vista = view.environment.Vista(view.mood);
                return (Poster: VistaImages.Poster(vista), Backdrop: VistaImages.Backdrop(vista));
            }
        );
        foreach (var ((environment, mood), (poster, backdrop)) in views.Zip(images))
        {
            content.Bundle("gui").AddSprite(environment.PosterName(mood), poster);
            content.Bundle("gui").AddSprite(environment.BackdropName(mood), backdrop, VistaImages.BackdropSize);
        }
    }
}
