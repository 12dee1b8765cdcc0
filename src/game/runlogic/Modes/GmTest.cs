using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>One level, for trying it out.</summary>
public class GmTest(LevelData level) : GmBase(level, LevelDifficulty.Normal);
