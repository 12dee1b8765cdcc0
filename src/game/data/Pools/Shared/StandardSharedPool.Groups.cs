using Stage;

namespace Talvo.Pools;

/// <content>Pool groups. A group's parent object is created on first use.</content>
public partial class StandardSharedPool
{
    /// <summary>Logs an error and returns the existing group if the name is taken.</summary>
    public PoolGroup CreateGroup(string name)
    {
        if (!_namesToGroups.TryGetValue(name, out var group))
            return AddGroup(name);
        EngineLog.Error("[SharedPool] Trying to create group: Group existiong with same name.");
        return group;
    }

    public PoolGroup GetOrCreateGroup(string name) => _namesToGroups.GetValueOrDefault(name) ?? AddGroup(name);

    public void DestroyGroup(PoolGroup group)
    {
        if (group == _defaultGroup)
        {
            EngineLog.Error("[SharedPool] Default group cannot be destroyed.");
            return;
        }
        var own = ResolveGroup(group);
        if (own == _defaultGroup)
            return;
        foreach (var wrapper in _pools.Values.Where(wrapper => wrapper.Group == own))
        {
            wrapper.Group = _defaultGroup;
            if (wrapper.Pool.AreInstancesInited)
                wrapper.Pool.Reparent(GetOrCreateParent(_defaultGroup));
        }
        _namesToGroups.Remove(own.Name);
        Objects.Destroy(own.Node);
    }

    private StandardPoolGroup AddGroup(string name) => _namesToGroups[name] = new(name);

    /// <summary>Falls back to the default group for a group that this pool does not own.</summary>
    private StandardPoolGroup ResolveGroup(PoolGroup group)
    {
        if (_namesToGroups.TryGetValue(group.Name, out var own) && own == group)
            return own;
        EngineLog.Error("Pool group not found: " + group.Name);
        return _defaultGroup;
    }

    private Transform GetOrCreateParent(StandardPoolGroup group)
    {
        _parent ??= new SceneObject("SharedPool");
        group.Node ??= new SceneObject(group.Name, _parent.Transform);
        return group.Node.Transform;
    }

    private sealed class StandardPoolGroup(string name) : PoolGroup
    {
        public string Name => name;
        public SceneObject? Node { get; set; }
    }
}
