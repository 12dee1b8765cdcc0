namespace Korvat.Client.Network;

/// <summary>Stands between the game and the network in tests.</summary>
/// <param name="send">Sends the request and returns its response.</param>
internal delegate Task<KorvatWebResponse?> PostInterceptor(PostRequest request, Func<Task<KorvatWebResponse?>> send);
