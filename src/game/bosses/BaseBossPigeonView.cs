using Stage;

namespace Talvo.Bosses;

/// <summary>A pigeon that fights for a boss.</summary>
public class BaseBossPigeonView : Script;
