/*
 * Classifies a Database, whose ToJObject writes these numbers to JSON.
 */
namespace Talvo.Definitions;

public enum DatabaseType
{
    EmptySchema = 1,
    LatestDevBuildSchema = 2,
    GameDatabase = 3,
    CacheDatabase = 4,
}
