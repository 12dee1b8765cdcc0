using Korvat.Logging;
using Talvo.Definitions;

namespace Talvo.GameLogic;

/// <summary>The pigeons of a run, and the one that is there from the start.</summary>
public class PigeonProvider : SupportProvider
{
    private readonly OrderedDictionary<PigeonType, SupportPigeon> _pigeons = [];
    private SupportPigeon? _startPigeon;

    public bool HasStartPigeon { get; private set; }
    public SupportPigeon? StartPigeon => HasStartPigeon ? _startPigeon : null;

    public void SetStartPigeon(SupportPigeon? startPigeon) => _startPigeon = startPigeon;

    public void SetHasStartPigeon(bool hasStartPigeon) => HasStartPigeon = hasStartPigeon;

    /// <summary>The first of a type stays.</summary>
    public void Add(SupportPigeon support)
    {
        if (!_pigeons.TryAdd(support.Type, support))
            Log.Error("Support exists!");
    }

    public SupportPigeon? Get(PigeonType type) => _pigeons.GetValueOrDefault(type);

    public List<SupportPigeon> GetAll() => [.. _pigeons.Values];

    public Support? GetSupport(uint id) => Get((PigeonType)id);

    public List<Support> GetAllSupports() => [.. _pigeons.Values];
}
