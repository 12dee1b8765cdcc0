/*
 * Carries no data; it only fills the screen controller's model parameter.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class IngameModel : IGUIModel;
