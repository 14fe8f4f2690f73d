namespace brav.vrk.common.etc;

public sealed class FashionReader : DataReader<FashionReader, FashionInfo>;

public sealed class FashionColorReader : DataReader<FashionColorReader, FashionColorInfo>;

public sealed class FashionHeadReader : DataReader<FashionHeadReader, FashionHeadInfo>;

public sealed class FashionClothReader : DataReader<FashionClothReader, FashionClothInfo>;

public sealed class FashionDorsumReader : DataReader<FashionDorsumReader, FashionDorsumInfo>;

public sealed class FashionWeaponReader : DataReader<FashionWeaponReader, FashionWeaponInfo>;

public sealed class FashionPetReader : DataReader<FashionPetReader, FashionPetInfo>;

public sealed class FashionActionReader : DataReader<FashionActionReader, FashionActionInfo>;

public sealed class FashionGetWaysReader : DataReader<FashionGetWaysReader, FashionGetWaysInfo>;
