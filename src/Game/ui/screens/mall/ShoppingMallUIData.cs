namespace game.ui.uidata.mall;

[Pending]
public sealed class ShoppingMallUIData : UIBaseData
{
    public sealed class ShoppingMallUIDataParams
    {
        public void setMall(int tab) { }

        public void setShop(uint shopID) { }
    }
}
