/*
 * Binds the handbook's explanation, attribute description and source rows to DataReader, whose
 * lookups they use unchanged.
 */
namespace brav.vrk.common.etc;

public sealed class HandBookExplainReader : DataReader<HandBookExplainReader, HandBookExplainInfo>;

public sealed class HandBookAttrDescReader : DataReader<HandBookAttrDescReader, HandBookAttributeDescInfo>;

public sealed class HandBookSourceInfoReader : DataReader<HandBookSourceInfoReader, HandBookSourceInfo>;
