namespace Korvat.UI;

/// <summary>
/// Stacks of screen-space panels, independent of the world-space GUI. Requests are queued and performed in the next tick. A name is that of
/// a packed template; an unknown name does nothing.
/// </summary>
public interface IUIService : IService
{
    void PushPanel<T>(string name, Action<T>? init)
        where T : UILayerObject;
    void PushPanel(string name, Action<IUIPanel>? init);
    void PopPanel();

    /// <summary>Like a panel, but it hides everything below it until it is popped.</summary>
    void PushHUD<T>(string name, Action<T>? init)
        where T : UILayerObject;
    void PushHUD(string name, Action<IUIHUD>? init);
    void PopHUD();

    /// <summary>Instantiates a template without placing it in a layer.</summary>
    void CreateItem<T>(string name, Action<T>? init)
        where T : class;
}
