namespace Client.Tests;

public class StartTests
{
    [Theory]
    [InlineData("--headless --frames 30", 0, "")]
    [InlineData("--frames 1", 1, "No window can be opened: X11: The DISPLAY environment variable is missing.")]
    [InlineData("--frames none", 2, "'none' is no number above 0.")]
    [InlineData("--frames", 2, "'--frames' is unknown or lacks its value.")]
    public void Without_a_screen_the_client_says_in_one_line_what_is_wrong(string arguments, int exitCode, string firstLine)
    {
        var (actualCode, errors) = ClientProcess.Run(arguments, hasScreen: false);
        Assert.Equal(firstLine, errors.Split('\n')[0]);
        Assert.Equal(exitCode, actualCode);
    }

    [ScreenFact]
    public void The_first_screen_shows_the_name_of_the_game()
    {
        ExpectedPicture.Compare("first-screen", "--frames 60");
    }

    [ScreenFact]
    public void All_screens_look_as_they_should() => ExpectedPicture.CompareAll();

    [ScreenFact]
    public void All_widgets_look_as_they_should() => ExpectedPicture.Compare("gallery", "--scene Scenes/Gallery --frames 60");

    [ScreenFact]
    public void The_components_of_the_screens_look_as_they_should() =>
        ExpectedPicture.Compare("components", "--scene Scenes/Components --frames 60");

    [ScreenFact]
    public void The_stage_shows_figures_light_effects_and_a_panel() => ExpectedPicture.Compare("sample", "--scene Scenes/Sample --frames 60");
}
