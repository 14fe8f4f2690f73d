namespace game.ui.uidata.transport;

[Pending]
public sealed class TransportFriendUIData : UIBaseData;
