using Content;

namespace Client.Tests;

[Trait("Category", "Slow")]
public class PlayThroughTests
{
    [Fact]
    public void A_new_player_signs_in_clears_a_floor_loots_looks_into_the_bag_and_comes_home()
    {
        var script = Path.Combine(Repository.Root, "tests", "Client.Tests", "main-road.txt");
        var data = Directory.CreateTempSubdirectory();
        try
        {
            var (exitCode, errors) = ClientProcess.Run($"--headless --seed 2 --data \"{data.FullName}\" --script \"{script}\"", hasScreen: false);
            Assert.True(exitCode == 0 && !errors.Contains("Exception:"), errors);
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }
}
