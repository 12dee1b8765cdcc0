using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>The mode for testing a level in the editor.</summary>
public class GmLevelEditorTest(LevelData level) : GmBase(level, LevelDifficulty.Normal);
