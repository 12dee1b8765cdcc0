using Stage;

namespace Talvo.Moods;

/// <summary>On the runner's body: whoever carries it changes the mood of the places that he enters.</summary>
public class MoodSetterActor : Script;
