/*
 * Exposes authored start and loop parts as LevelPartSetup arrays, which are resolved again on each
 * read and throw if a part has no setup.
 */
using Stage;

namespace Talvo.Track;

/// <inheritdoc cref="LevelPartKindSetup"/>
[Authored]
public class TalvoLevelPartKindSetupManual : LevelPartKindSetup
{
    [Authored]
    internal TalvoLevelPartSetup[] _startParts = [];

    [Authored]
    internal TalvoLevelPartSetup[] _loopParts = [];

    public LevelPartSetup[] StartParts => Select(_startParts);
    public LevelPartSetup[] LoopParts => Select(_loopParts);

    private static LevelPartSetup[] Select(TalvoLevelPartSetup[] parts) => Array.ConvertAll(parts, part => part.GetLevelPartSetup());
}
