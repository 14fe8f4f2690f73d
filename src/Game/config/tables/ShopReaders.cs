/*
 * Binds the rows for shop tabs, regular shops, wares, refresh rules and treasure map exchange to
 * their base readers. ShopReader looks up its refresh rules through RefreshInfoReader.
 */
namespace brav.vrk.common.etc;

public sealed class ShopTabInfoReader : DataReader_8<ShopTabInfoReader, ShopTabInfo>;

public sealed class RegularShopReader : DataReader<RegularShopReader, RegularShopInfo>;

public sealed class WaresReader : DataReader<WaresReader, GoodsInfo>;

public sealed class RefreshInfoReader : DataReader<RefreshInfoReader, RefreshInfo>;

public sealed class TreasureMapExchangeReader : DataReader<TreasureMapExchangeReader, TreasureMapExchangeInfo>;
