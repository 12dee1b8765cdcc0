/*
 * Extends the MultiModule start-up with two lists of submodules to update. Init runs the whole
 * submodule sequence, sorts the results into the lists and finally calls PostInitUpdate. From then
 * on OnUpdate and OnFixedUpdate walk the lists in declaration order.
 */
namespace Korvat.Core.Modular;

/// <summary>A composite module that forwards frame and fixed updates to the submodules marked for them.</summary>
public abstract class UpdateableMultiModule : MultiModule, IUpdateableModule, IFixedUpdateableModule
{
    private readonly List<IUpdateableModule> _updatableModules = [];
    private readonly List<IFixedUpdateableModule> _fixedUpdatableModules = [];

    public override void Init()
    {
        // Must come first, since GetSubModules is empty until the submodules have been created.
        InitSubModules();
        foreach (var wrapper in GetSubModules())
        {
            // Both the attribute flag and the interface are required; a submodule with only one of
            // them is skipped silently. ManualInit has no influence here.
            if (wrapper.update && wrapper.Module is IUpdateableModule updateable)
                _updatableModules.Add(updateable);
            if (wrapper.fixedUpdate && wrapper.Module is IFixedUpdateableModule fixedUpdateable)
                _fixedUpdatableModules.Add(fixedUpdateable);
        }
        // Comes last so that both lists are complete before the first update can arrive.
        PostInitUpdate();
    }

    public void OnFixedUpdate(float dt)
    {
        for (var i = 0; i < _fixedUpdatableModules.Count; i++)
            _fixedUpdatableModules[i].OnFixedUpdate(dt);
    }

    /// <summary>Called at the end of Init; register for updates here.</summary>
    protected abstract void PostInitUpdate();

    protected virtual void UpdateSubmodules(float deltatime)
    {
        for (var i = 0; i < _updatableModules.Count; i++)
            _updatableModules[i].OnUpdate(deltatime);
    }

    /// <summary>
    /// An override has to call UpdateSubmodules or the base method, or the submodules get no frame
    /// updates.
    /// </summary>
    public virtual void OnUpdate(float deltatime) => UpdateSubmodules(deltatime);
}
