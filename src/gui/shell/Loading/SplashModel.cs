/*
 * Provides an empty model: it implements IGUIModel and carries no data.
 */
using Korvat.GUIEngine;

namespace Talvo.GUI;

public class SplashModel : IGUIModel;
