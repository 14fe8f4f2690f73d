namespace Engine;

/// <summary>Calls game code so that its failure is reported and the rest of the frame goes on.</summary>
internal static class Guard
{
    public static void Call<T>(T target, Action<T> call)
    {
        try
        {
            call(target);
        }
        catch (Exception error)
        {
            Log.Exception(error);
        }
    }
}
