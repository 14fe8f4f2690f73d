namespace Assets.SarvidoSdk.Bean;

/// <summary>The answer of an account service call.</summary>
public class BaseBean
{
    /// <summary>A number in text form; 1 is success.</summary>
    public string? status { get; set; }

    public string? resultMsg { get; set; }
}
