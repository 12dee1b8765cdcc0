namespace Korvat.Client.Network;

/// <summary>Receives each POST request instead of the network, so that tests can delay, lose or replace responses.</summary>
/// <param name="send">Sends the request and returns its response.</param>
internal delegate Task<KorvatWebResponse?> PostInterceptor(PostRequest request, Func<Task<KorvatWebResponse?>> send);
