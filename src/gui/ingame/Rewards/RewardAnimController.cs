namespace Talvo.GUI;

/// <summary>Presents what the player receives.</summary>
public class RewardAnimController;
