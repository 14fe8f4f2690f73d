namespace brav.vrk.congratulation.etc;

public sealed class CongratulationInfoReader : DataReader<CongratulationInfoReader, CongratulationInfo>;
