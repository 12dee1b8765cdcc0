using Korvat.GUIEngine.Components;

namespace Korvat.GUIEngine;

/// <content>Opening and closing views. Controllers call these methods; game code opens a view through its controller.</content>
public sealed partial class GUIManager
{
    /// <summary>The screen stack, bottom first.</summary>
    private readonly List<GUIScreen> _openGUIs = [];
    private readonly List<GUIBase> _openAllGUIs = [];

    /// <summary>Views whose <see cref="GUIBase.Show"/> has not finished yet.</summary>
    private readonly List<GUIBase> _opening = [];
    private IGUITemplates _assetManager = null!;

    /// <summary>Raised when a new view has been shown, before it is listed and before its controller is initialized.</summary>
    public Dispatch<GUIBase> ScreenOpened { get; } = new();

    /// <summary>Raised when a closed view has been hidden, before it is destroyed.</summary>
    public Dispatch<GUIBase> ScreenClosed { get; } = new();

    /// <summary>The topmost screen, or null.</summary>
    public GUIScreen? ActualGuiScreen => _openGUIs.FindLast(Existence.Exists);

    /// <summary>All open screens and components, topmost last, except those marked <see cref="GUIBase.IsOnlyComponent"/>.</summary>
    public IReadOnlyList<GUIBase> OpenAllGUIs => _openAllGUIs;

    /// <summary>Returns the lowest screen on the stack that is a <typeparamref name="T"/>, or null.</summary>
    public T? Get<T>()
        where T : GUIBase => _openGUIs.Find(screen => screen is T && screen.Exists()) as T;

    /// <summary>Whether a view of exactly this class is open.</summary>
    public bool IsScreenOpened(Type type) => _openAllGUIs.Exists(view => view.Exists() && view.GetType() == type);

    /// <summary>Returns the lowest open view of this class that is not hidden, or null.</summary>
    public GUIBase? FindActiveView(Type type) => _openAllGUIs.Find(view => view.Exists() && view.IsActive() && type.IsInstanceOfType(view));

    /// <summary>False while a screen of this class is open or opening, unless it <see cref="GUIScreen.AllowsMultiple"/>.</summary>
    public bool CanShow<T>()
        where T : GUIBase
    {
        return !_openGUIs.Exists(Blocks) && !_opening.Exists(Blocks);

        static bool Blocks(GUIBase view) => view is T and GUIScreen { AllowsMultiple: false } && view.Exists();
    }

    public Task<T> GetTemplate<T>()
        where T : GUIBase =>
        _assetManager.LoadViewTemplate(typeof(T).Name)?.Get<T>() is { } template
            ? Task.FromResult(template)
            : Task.FromException<T>(new InvalidOperationException($"There is no template for the view {typeof(T).Name}."));

    /// <summary>Shows a screen and pushes it on the stack. Returns null if it was not shown; see <see cref="CanShow{T}"/>.</summary>
    /// <param name="alignZpos">Places the screen one step in front of the others.</param>
    public Task<T?> ShowScreenAsync<T>(bool alignZpos)
        where T : GUIScreen => ShowScreenAsync<T>(null, alignZpos);

    /// <inheritdoc cref="ShowScreenAsync{T}(bool)"/>
    public async Task<T?> ShowScreenAsync<T>(StageObject? parent, bool alignZpos)
        where T : GUIScreen
    {
        if (await ShowView<T>(parent, alignZpos) is not { } screen)
            return null;
        _openGUIs.Add(screen);
        AddToOpenAllGuis(screen);
        if (!screen.StaysInFront)
            BringToFront(_openGUIs.FindAll(open => open.StaysInFront));
        return screen;
    }

    /// <summary>Shows a view without pushing it on the screen stack. Returns null if it was not shown.</summary>
    public Task<T?> ShowAsync<T>(bool alignZpos)
        where T : GUIBase => ShowAsync<T>(null, alignZpos);

    /// <inheritdoc cref="ShowAsync{T}(bool)"/>
    /// <param name="parent">A transform or a scene object; null for the safe area.</param>
    /// <param name="alignZpos">Ignored: the view is always placed in front.</param>
    public async Task<T?> ShowAsync<T>(StageObject? parent, bool alignZpos)
        where T : GUIBase
    {
        var view = await ShowView<T>(parent, alignZpos: true);
        if (view is { IsOnlyComponent: false })
            AddToOpenAllGuis(view);
        return view;
    }

    public void AddToOpenAllGuis(GUIBase view)
    {
        _openAllGUIs.Add(view);
        if (view is { IsOnlyComponent: false, NeedCheckComponents: true })
            CheckComponents();
    }

    /// <summary>Moves the given screens in front of all others and keeps their order. Closed screens are skipped.</summary>
    internal void BringToFront(List<GUIScreen> screens)
    {
        foreach (var screen in screens)
        {
            if (!_openGUIs.Remove(screen))
                continue;
            _openGUIs.Add(screen);
            _openAllGUIs.Remove(screen);
            _openAllGUIs.Add(screen);
            screen.MoveToFront();
        }
        CheckComponents();
    }

    /// <summary>Returns the screens in front of the given one, from back to front.</summary>
    internal List<GUIScreen> GetScreensInFrontOf(GUIScreen screen) => _openGUIs[(_openGUIs.IndexOf(screen) + 1)..];

    /// <summary>Pops a screen, reactivates the one below, and hides the screen. It is destroyed in the scheduler's next update.</summary>
    public async Task CloseScreenAsync(GUIScreen? screen)
    {
        if (!screen.Exists())
            return;
        Unlist(screen);
        if (_openAllGUIs is [.., { Controller: { } topmost }])
            await topmost.OnReactivate();
        if (ActualGuiScreen is { } below)
        {
            await (below.Controller?.OnReactivate() ?? Task.CompletedTask);
            below.OnReactivate();
        }
        await screen.Hide();
        // Until it is destroyed, a screen without a closing animation would still be drawn behind the next one.
        if (screen.Exists())
            screen.SceneObject.IsActive = false;
        ScreenClosed.Raise(screen);
        _frameScheduler!.ExecuteOnMain(() => Objects.Destroy(screen.SceneObject));
    }

    /// <summary>Hides and destroys a view that is not on the screen stack.</summary>
    public async Task CloseAsync(GUIBase? view)
    {
        if (!view.Exists())
            return;
        Unlist(view);
        await view.Hide();
        DestroyView(view);
    }

    /// <summary>Destroys a view without waiting for it to hide.</summary>
    public void Close(GUIBase? view)
    {
        if (!view.Exists())
            return;
        Unlist(view);
        Utils.TaskRunner.Run(view.Hide(), MainThread.Scheduler);
        DestroyView(view);
    }

    public Task CloseActualScreenAsync() => ActualGuiScreen?.Controller?.CloseAsync() ?? Task.CompletedTask;

    /// <summary>Closes all screens through their controllers, bottom first.</summary>
    public async Task CloseAllScreens()
    {
        foreach (var screen in _openGUIs.ToArray())
        {
            // A tab screen closes its pages itself.
            if (screen.Exists() && _openGUIs.Contains(screen) && screen.Controller is { } controller)
                await controller.CloseAsync();
        }
    }

    public void CloseAllGUIs()
    {
        foreach (var view in _openAllGUIs.ToArray())
            Close(view);
    }

    private async Task<T?> ShowView<T>(StageObject? parent, bool alignZpos)
        where T : GUIBase
    {
        if (!CanShow<T>())
            return null;
        var view = Objects.Instantiate(await GetTemplate<T>(), parent as Transform ?? (parent as SceneObject)?.Transform ?? SafeArea);
        var isShown = false;
        _opening.Add(view);
        try
        {
            view.Transform.LocalPosition = Vector3.Zero;
            view.Init();
            view.AlignZPos = alignZpos;
            if (!await view.Show() || !view.Exists())
                return null;
            ScreenOpened.Raise(view);
            isShown = true;
            return view;
        }
        finally
        {
            _opening.Remove(view);
            if (!isShown)
                Objects.Destroy(view.SceneObject);
        }
    }

    private void Unlist(GUIBase view)
    {
        _openGUIs.RemoveAll(open => open == view || !open.Exists());
        _openAllGUIs.RemoveAll(open => open == view || !open.Exists());
        if (view.NeedCheckComponents)
            CheckComponents();
    }

    private void DestroyView(GUIBase view)
    {
        ScreenClosed.Raise(view);
        Objects.Destroy(view.SceneObject);
    }
}
