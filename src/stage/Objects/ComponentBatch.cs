using System.Runtime.InteropServices;

namespace Stage;

/// <summary>
/// A temporary list of components. All batches share one backing list as a stack, so a nested batch must be closed before the outer one
/// continues.
/// </summary>
internal ref struct ComponentBatch()
{
    private static readonly List<Component> All = [];
    private readonly int _first = All.Count;

    public int Count { get; private set; }

    public readonly Component this[int index] => All[_first + index];

    public void Add(Component component)
    {
        All.Add(component);
        Count++;
    }

    public void Add(SceneObject obj)
    {
        All.AddRange(obj.Components);
        Count += obj.Components.Count;
    }

    public readonly void Close() => CollectionsMarshal.SetCount(All, _first);
}
