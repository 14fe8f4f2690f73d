namespace Engine;

/// <summary>Calls game code and logs its exceptions, so that the rest of the frame goes on.</summary>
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
