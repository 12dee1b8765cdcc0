namespace Talvo.GUI;

/// <summary>Presents received rewards.</summary>
public class RewardAnimController;
