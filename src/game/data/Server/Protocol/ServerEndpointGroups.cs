/*
 * Supplies the first path segment of server routes as compile-time constants. No value contains a
 * slash, so whoever joins a group to an endpoint name has to add the separator.
 */
namespace Talvo.Definitions;

/// <summary>Endpoint prefixes: <c>account/login</c> is ACCOUNT plus LOGIN.</summary>
public static class ServerEndpointGroups
{
    public const string ACCOUNT = "account";
    public const string INVENTORY = "inventory";
    public const string EPISODE = "episode";
    public const string ENDLESSEVENT = "endless_event";
    public const string MESSAGESYSTEM = "messages";
    public const string ENERGYSYSTEM = "energy";
    public const string DEEPLINK = "dl";
    public const string NEWS = "n";
    public const string PUSH_NOTIFICATIONS = "pn";
    public const string PLAYER_DATA = "player_data";
    public const string OBJECTIVES = "obj";
    public const string PURCHASE = "purchase";
    public const string ANALYTICS = "analytics";
    public const string ADVERTISEMENT = "advertisement";
    /// <summary>
    /// The leading dot belongs to the name: this is the standard path prefix under which Apple
    /// platforms look up a site's association file.
    /// </summary>
    public const string APPLE_WELL_KNOWN = ".well-known";
    public const string DAILY_LOGIN_REWARD = "dlr";
    public const string SPECIAL_OFFERS = "special_offers";
}
