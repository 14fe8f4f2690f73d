namespace brav.vrk.common.etc;

public sealed class GemInfoReader : DataReader<GemInfoReader, GemInfo>;

public sealed class GemGenerateGroupReader : DataReader<GemGenerateGroupReader, GemGenerateGroupInfo>;

public sealed class LayerGenerateGroupReader : DataReader<LayerGenerateGroupReader, LayerGenerateGroupInfo>;

public sealed class PosGenerateGroupReader : DataReader<PosGenerateGroupReader, PosGenerateGroupInfo>;

public sealed class TaoismCompassGenerateReader : DataReader<TaoismCompassGenerateReader, TaoismCompassGenerateInfo>;

public sealed class TaoismCompassSpawnReader : DataReader<TaoismCompassSpawnReader, TaoismCompassSpawnInfo>;

public sealed class TaoismGemCostGasReader : DataReader<TaoismGemCostGasReader, TaoismGemCostGasInfo>;
