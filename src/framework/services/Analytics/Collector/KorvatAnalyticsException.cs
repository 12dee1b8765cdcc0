namespace Korvat.Analytics;

public sealed class KorvatAnalyticsException(string message, Exception? innerException = null) : Exception(message, innerException);
