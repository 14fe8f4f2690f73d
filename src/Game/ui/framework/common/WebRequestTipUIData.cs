namespace game.ui.uidata;

/// <summary>Asks for patience while something is fetched.</summary>
public sealed class WebRequestTipUIData : UIBaseData;
