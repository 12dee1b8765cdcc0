using Talvo.Art.Fonts;
using Talvo.Content.Building;

namespace Talvo.Content.Screen;

/// <summary>Ships a plain font file for the desktop program's error screen, which cannot use bundles.</summary>
internal sealed class ErrorScreenFont : IContentProvider
{
    public Task AddTo(ContentBuilder content)
    {
        content.AddFile("error-screen.ttf", InterFamily.SemiBoldFile);
        return Task.CompletedTask;
    }
}
