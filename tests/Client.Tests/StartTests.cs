/*
 * Starts the client in various surroundings and checks what the player gets: an exit code with a
 * one-line message, or the right picture. The message tests use ClientProcess directly, the
 * picture tests go through ExpectedPicture. Tests that need a display are marked ScreenFact and
 * can be skipped without one.
 */
namespace Client.Tests;

public class StartTests
{
    [Theory]
    [InlineData("--headless --frames 30", 0, "")]
    [InlineData("--frames 1", 1, "No window can be opened (X11: The DISPLAY environment variable is missing). "
        + "Start the game on a desktop, or install the packages xvfb and xauth and start it with xvfb-run.")]
    [InlineData("--frames none", 2, "'none' is not a number above 0.")]
    [InlineData("--frames", 2, "'--frames' is unknown or lacks its value.")]
    [InlineData("--language CN,EN", 2, "'CN,EN' is not a language.")]
    public void Without_a_screen_the_client_says_in_one_line_what_is_wrong(string arguments, int exitCode, string firstLine)
    {
        // Removing DISPLAY gives the same result on a desktop as on a machine without a screen.
        // The cases expect 0 for a headless run, 1 if no window opens and 2 for bad arguments.
        var (actualCode, errors) = ClientProcess.Run(arguments, ("DISPLAY", null));
        // Compared before the exit code, so that a failure shows the message. Empty output splits
        // into one empty string, which the headless case expects.
        Assert.Equal(firstLine, errors.Split('\n')[0]);
        Assert.Equal(exitCode, actualCode);
    }

    [ScreenFact]
    public void Without_a_system_library_the_client_says_in_one_line_what_to_install()
    {
        var libraries = Directory.CreateTempSubdirectory();
        try
        {
            // An empty file that is found first hides the real library.
            File.WriteAllBytes(Path.Combine(libraries.FullName, "libX11.so.6"), []);
            var (exitCode, errors) = ClientProcess.Run("--scene Scenes/Gallery --frames 1", ("LD_LIBRARY_PATH", libraries.FullName));
            // The dot doesn't match a line feed, so this pattern also demands that the whole
            // output is a single line.
            Assert.Matches("^No window can be opened .* libx11-6.*$", errors);
            Assert.Equal(1, exitCode);
        }
        finally
        {
            libraries.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Nothing is expected to answer at this address. A played script tolerates 60 differing cells
    /// of the 80 x 45 in a picture, which leaves room for animation.
    /// </summary>
    [ScreenFact]
    public void Without_a_server_the_launcher_goes_on_asking() =>
        ExpectedPicture.ComparePlayed("--server http://127.0.0.1:9", "picture launcher");

    /// <summary>
    /// The steps run in order: the waits make sure that the alert and later the close button are
    /// there before the next step relies on them.
    /// </summary>
    [ScreenFact]
    public void The_first_start_leads_through_a_patch_to_the_sign_in() => ExpectedPicture.ComparePlayed(
        "",
        "wait Canvas/Alert/Button",
        "picture launcher-patch",
        "tap Canvas/Alert/Button",
        "wait Annoucement/close",
        "picture sign-in");

    /// <summary>
    /// Samples without a stored picture are passed over here, whereas the tests for a single
    /// picture store a new one and fail.
    /// </summary>
    [ScreenFact]
    public void All_screens_look_as_they_should() => ExpectedPicture.CompareAll();

    [ScreenFact]
    public void The_camp_a_fight_and_the_bag_look_as_they_should()
    {
        // The inner quotes keep the name with its space together as one argument.
        ExpectedPicture.Compare("camp", "--screen \"VRK/BattleUI camp\"");
        ExpectedPicture.Compare("fight", "--screen VRK/BattleUI");
        ExpectedPicture.Compare("bag", "--screen VRK/BattleBagUI");
    }

    [ScreenFact]
    public void All_widgets_look_as_they_should() => ExpectedPicture.Compare("gallery", "--scene Scenes/Gallery --frames 60");

    [ScreenFact]
    public void The_components_of_the_screens_look_as_they_should() =>
        ExpectedPicture.Compare("components", "--scene Scenes/Components --frames 60");

    [ScreenFact]
    public void The_stage_shows_figures_light_effects_and_a_panel() => ExpectedPicture.Compare("sample", "--scene Scenes/Sample --frames 60");
}
