using Talvo.Art.Screen.Missions;
using Talvo.Art.Vistas;
using Talvo.Content.Building;
using Talvo.Content.Environments;

namespace Talvo.Content.Screen.Missions;

/// <summary>Adds the episode covers to the GUI bundle. The balance refers to them by name.</summary>
internal sealed class EpisodeCoverSprites : IContentProvider
{
    private static readonly (CoverMotif Motif, Func<int, byte[]> Vista, int Mood)[] Covers =
    [
        (CoverMotif.Seal, EnvironmentVistas.Capital, 1),
        (CoverMotif.Plug, EnvironmentVistas.Lagoon, 0),
        (CoverMotif.File, EnvironmentVistas.Lagoon, 2),
        (CoverMotif.Idol, EnvironmentVistas.Jungle, 0),
        (CoverMotif.Mask, EnvironmentVistas.Capital, 0),
        (CoverMotif.Bell, EnvironmentVistas.Lagoon, 1),
    ];

    /// <summary>The cover of an episode that has none of its own.</summary>
    public static string FallbackName => NameOf(CoverMotif.Seal);

    public async Task AddTo(ContentBuilder content)
    {
        // The vistas are in the art cache once the posters are made.
        await content.Of<EnvironmentImages>();
        var images = await content.Make("Painting covers", Covers, cover => EpisodeCovers.Paint(cover.Motif, cover.Vista(cover.Mood)));
        foreach (var (cover, image) in Covers.Zip(images))
            content.Bundle("gui").AddSprite(NameOf(cover.Motif), image);
    }

    private static string NameOf(CoverMotif motif) => $"Cover_{motif}";
}
