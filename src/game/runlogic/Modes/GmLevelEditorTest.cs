using Talvo.Balance.Data;
using Talvo.Definitions;

namespace Talvo.GameMode;

/// <summary>A level that is being made.</summary>
public class GmLevelEditorTest(LevelData level) : GmBase(level, LevelDifficulty.Normal);
