namespace Talvo.Server.Requests;

/// <summary>
/// Marks the handler of an endpoint's requests. A method that takes a <see cref="PlayerRequest"/> is called for signed-in
/// players only, in a transaction; one that takes a <see cref="Request"/> for anybody.
/// <code>
/// [Endpoint("inventory/buy_and_use_item")]
/// public static JObject BuyRevive(PlayerRequest request)
/// {
///     var revive = request.Row(REFERENCE, request.Balance.ReviveItems);   // rejects an unknown id
///     Price.Take(revive, request.Count(AMOUNT), request);                 // rejects a price that the player cannot pay
///     return new();                                                       // the inventory changes are added
/// }
/// </code>
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class EndpointAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}
