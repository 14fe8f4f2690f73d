namespace game.ui.uidata;

/// <summary>A waiting notice during a web request.</summary>
public sealed class WebRequestTipUIData : UIBaseData;
