using Talvo.Content.Building;
using Talvo.DevTools.Views;

namespace Talvo.Content.Scenes;

/// <summary>A real run through the first level, without the menus before it. Start the program with <c>--scene Run</c> to play it.</summary>
internal sealed class RunScene : IContent
{
    public Task AddTo(ContentBuilder content)
    {
        var view = SceneObject.Template("Run");
        view.Add<RunView>();
        content.Resources.Add("scenes/Run", new SceneAsset { Roots = { view } });
        return Task.CompletedTask;
    }
}
