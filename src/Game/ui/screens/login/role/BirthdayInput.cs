using Engine.Widgets;

namespace game.ui.uidata;

/// <summary>The inputs for a month and a day, which together always make a date that exists.</summary>
public sealed class BirthdayInput
{
    private const int LEAP_YEAR = 2000;
    private const int MONTHS = 12;

    private readonly TextInput m_month;
    private readonly TextInput m_day;

    public BirthdayInput(TextInput month, TextInput day)
    {
        m_month = month;
        m_day = day;
        month.Changed += onChanged;
        day.Changed += onChanged;
    }

    public byte month { get; private set; } = 1;

    public byte day { get; private set; } = 1;

    public void reset()
    {
        m_month.Value = "1";
        m_day.Value = "1";
    }

    /// <summary>An input that the player has emptied stays empty, and keeps its last number.</summary>
    private static byte clamp(TextInput input, byte last, int highest)
    {
        var value = (byte)Math.Clamp(int.TryParse(input.Value, out var typed) ? typed : last, 1, highest);
        if (input.Value != "" && input.Value != $"{value}")
            input.Value = $"{value}";
        return value;
    }

    private void onChanged(TextInput _)
    {
        month = clamp(m_month, month, MONTHS);
        day = clamp(m_day, day, DateTime.DaysInMonth(LEAP_YEAR, month));
    }
}
