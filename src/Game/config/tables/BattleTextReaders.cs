namespace brav.vrk.battle.logic.expression;

public sealed class ExpressionInfoReader : DataReader<ExpressionInfoReader, ExpressionInfo>;

public sealed class ConvenienttextInfoReader : DataReader<ConvenienttextInfoReader, ConvenienttextInfo>;

public sealed class BubbleTextInfoReader : DataReader<BubbleTextInfoReader, BubbleTextInfo>;
