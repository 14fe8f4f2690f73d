public static class MallStringTable
{
    public static readonly LangText Discount = StringTable.getText("折");

    /// <summary>Chinese names the tenths that are still paid, as in "8折". The other languages name the percentage taken off.</summary>
    public static string formatDiscount(int tenths) =>
        Discount.getText() is var unit && unit == Discount.getOriginalText() ? $"{tenths}{unit}" : $"-{(10 - tenths) * 10}%";
}
