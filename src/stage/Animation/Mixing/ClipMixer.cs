namespace Stage;

/// <summary>Blends the clips of one animator or clip player, with one target per animated member.</summary>
/// <param name="root">The object that track paths are relative to.</param>
/// <param name="hasLayers">If true, members return to their bind-time values while no clip animates them.</param>
internal sealed class ClipMixer(SceneObject root, bool hasLayers)
{
    private readonly Dictionary<(StageObject, AnimatedMember), AnimatedTarget> _targetsByMember = [];
    private readonly List<AnimatedTarget> _targets = [];

    /// <summary>Resolves a clip's tracks. Tracks without a target are skipped, since models differ.</summary>
    public BoundClip Bind(AnimationClip clip)
    {
        var tracks = new List<(ClipTrack, AnimatedTarget)>(clip.Tracks.Count);
        foreach (var track in clip.Tracks)
        {
            if (FindOwner(track) is not { } owner || AnimatedMember.Find(track.Target, track.Member) is not { } member)
                continue;
            if (track.Curves.Length != member.CurveCount || (member.Kind == AnimatedKind.Reference && track.Steps.Count == 0))
            {
                var needs = member.Kind == AnimatedKind.Reference ? "steps" : $"{member.CurveCount} curves";
                EngineLog.Error($"Clip '{clip.Name}' cannot animate {track.Member} at '{track.Path}': it needs {needs}.");
                continue;
            }
            tracks.Add((track, TargetOf(owner, member)));
        }
        return new(clip, [.. tracks]);
    }

    public void BeginLayers()
    {
        foreach (var target in _targets)
            target.BeginLayers();
    }

    /// <summary>Applies the values blended since the previous layer on top of the lower layers.</summary>
    public void EndLayer()
    {
        foreach (var target in _targets)
            target.EndLayer();
    }

    /// <summary>Writes the result of all layers. This can activate scripts, which can bind more clips.</summary>
    public void WriteLayers()
    {
        for (var i = 0; i < _targets.Count; i++)
            _targets[i].WriteLayers();
    }

    /// <summary>Writes the blended values without layering; other members are left unchanged.</summary>
    public void WriteMixed()
    {
        for (var i = 0; i < _targets.Count; i++)
            _targets[i].WriteMixed();
    }

    private AnimatedTarget TargetOf(StageObject owner, AnimatedMember member)
    {
        if (_targetsByMember.TryGetValue((owner, member), out var target))
            return target;
        target = new(owner, member, hasLayers ? member.Read(owner) : default);
        _targetsByMember.Add((owner, member), target);
        _targets.Add(target);
        return target;
    }

    private StageObject? FindOwner(ClipTrack track)
    {
        var node = root.Transform;
        if (track.Path != "")
        {
            foreach (var name in track.Path.Split('/'))
                node = node?.GetChild(name);
        }
        if (node == null || track.Target == typeof(SceneObject))
            return node?.SceneObject;
        foreach (var component in node.SceneObject.Components)
        {
            if (track.Target.IsInstanceOfType(component))
                return component;
        }
        return null;
    }
}
