using Stage;

namespace Talvo.MoodSetting;

/// <summary>On the runner's body: whoever carries it changes the mood of the places that he enters.</summary>
public class MoodSetterActor : Script;
