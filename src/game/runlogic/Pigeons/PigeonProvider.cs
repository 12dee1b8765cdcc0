/*
 * Keeps a run's pigeons in a dictionary keyed by type and answers lookups by type or by support
 * id. The start pigeon is held apart from it: storing and enabling it are separate calls, and
 * lookups find it only if it is also added.
 */
using Korvat.Logging;
using Talvo.Definitions;

namespace Talvo.GameLogic;

/// <summary>Provides the run's pigeons, including the start pigeon.</summary>
public class PigeonProvider : SupportProvider
{
    private readonly OrderedDictionary<PigeonType, SupportPigeon> _pigeons = [];
    private SupportPigeon? _startPigeon;

    public bool HasStartPigeon { get; private set; }
    public SupportPigeon? StartPigeon => HasStartPigeon ? _startPigeon : null;

    public void SetStartPigeon(SupportPigeon? startPigeon) => _startPigeon = startPigeon;

    public void SetHasStartPigeon(bool hasStartPigeon) => HasStartPigeon = hasStartPigeon;

    /// <summary>A second pigeon of the same type is rejected.</summary>
    public void Add(SupportPigeon support)
    {
        if (!_pigeons.TryAdd(support.Type, support))
            Log.Error("Support exists!");
    }

    public SupportPigeon? Get(PigeonType type) => _pigeons.GetValueOrDefault(type);

    public List<SupportPigeon> GetAll() => [.. _pigeons.Values];

    /// <summary>
    /// The cast reverses the one in SupportPigeon, which passes its type as the id.
    /// </summary>
    public Support? GetSupport(uint id) => Get((PigeonType)id);

    public List<Support> GetAllSupports() => [.. _pigeons.Values];
}
