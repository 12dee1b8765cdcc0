/*
 * Holds configuration names in lower case, so that readers and writers share one spelling.
 */
namespace Talvo.Definitions;

public static class ConfigFields
{
    public const string CONNECTION = "connection";
    public const string CONFIG_SERVER_URL = "configserverurl";
    public const string HTTP_HEADER_NAME = "targetgroup";
}
