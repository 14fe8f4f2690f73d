using System.Text.Json;
using Engine;
using game;
using sdk;

/// <summary>The base of tests of the application's services: a desktop on which nobody is signed in.</summary>
public abstract class AppFixture : GameFixture
{
    protected readonly List<string> log = [];

    protected AppFixture()
    {
        writeServices([]);
        Log.Written += note;
    }

    public override void Dispose()
    {
        Log.Written -= note;
        base.Dispose();
    }

    /// <summary>Simulates a fresh start on a phone, or with null on a desktop.</summary>
    protected static void startOn(IPhone? phone)
    {
        World.Reset();
        GameDataCenter.getInstance().clear();
        usePhone(phone);
    }

    protected void writeServices(Dictionary<string, string> settings) => writeFile("services.json", JsonSerializer.Serialize(settings));

    private void note(string text, string stack, LogKind kind) => log.Add(text);
}
