namespace game.ui.uidata.bag;

/// <summary>What the bag screen shows on its left half. Details are made with the screen, before any battle exists.</summary>
public interface IBagUIDetail
{
    /// <summary>Shows and fills the detail, and selects a character tab with <see cref="BagUIData.openTabs"/>.</summary>
    /// <param name="type">The mode; its meaning is up to the detail.</param>
    void showImp(byte type);

    /// <summary>Also called while the detail is hidden.</summary>
    void hideImp();

    /// <summary>Redraws the detail and the screen's grids after a change.</summary>
    void updateUI();

    /// <summary>Called every second frame; must not allocate.</summary>
    void update();
}

/// <summary>A detail that works on a piece of equipment, which a double tap in the grids hands to it.</summary>
public interface IEquipOperationDetail : IBagUIDetail
{
    void quickFillSlot(Item equipment);
}

/// <summary>A detail that sells something.</summary>
public interface IGoodsDetail : IBagUIDetail
{
    /// <param name="code">The answer to a purchase; 0 for success.</param>
    void showResult(int code);
}
