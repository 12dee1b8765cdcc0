using Talvo.Art.Screen;
using Talvo.Content.Building;

namespace Talvo.Content.Screen.Results;

/// <summary>The background image that both result screens share.</summary>
internal sealed class ResultsBackdrop : IContentProvider
{
    public Sprite Picture { get; private set; } = null!;

    public async Task AddTo(ContentBuilder content) => Picture = await content.Make("Painting the results desk", ResultsDesk.CreateSprite);
}
