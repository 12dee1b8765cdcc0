/*
 * Numbers level difficulties from 1, so a default value of 0 names neither.
 */
namespace Talvo.Definitions;

public enum LevelDifficulty
{
    Normal = 1,
    Hard = 2,
}
