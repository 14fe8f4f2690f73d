namespace brav.vrk.common.etc;

public sealed class ActivityPageInfoReader : DataReader_8<ActivityPageInfoReader, ActivityPageInfo>;

public sealed class GrowthFundInfoReader : DataReader_16<GrowthFundInfoReader, GrowthFundInfo>;

public sealed class GrowthFundDetailReader : DataReader_16<GrowthFundDetailReader, GrowthFundDetail>;
