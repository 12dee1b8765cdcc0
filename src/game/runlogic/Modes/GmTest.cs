using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>The mode for testing a single level.</summary>
public class GmTest(LevelData level) : GmBase(level, LevelDifficulty.Normal);
