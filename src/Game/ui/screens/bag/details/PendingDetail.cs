namespace game.ui.uidata.bag;

/// <summary>Stands in for a detail that isn't built yet: shows only the bag and the worn equipment.</summary>
[Pending]
public abstract class PendingDetail(BagUIData uiData) : IBagUIDetail
{
    public void showImp(byte type) => uiData.openTabs(BagUIData.Tab.Equip);
    public void hideImp() { }
    public void updateUI() => uiData.setupGrids();
    public void update() { }
}
