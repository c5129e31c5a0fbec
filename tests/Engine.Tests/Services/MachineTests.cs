/*
 * Checks what is handed to the machine and what is learned from it: which addresses are opened,
 * how a mail is put together and which language is read from a locale. Links.Opener is replaced,
 * so the tests only note the address and start no program.
 */
namespace Ashbrand.Engine.Tests.Services;

public class MachineTests
{
    [Theory]
    [InlineData("https://example.test/a?b=1", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("--help", false)]
    [InlineData("/usr/bin/true", false)]
    public void OnlyWebAddressesAreOpened(string address, bool isOpened)
    {
        Loop.Reset();
        var opened = new List<string>();
        Links.Opener = uri => opened.Add(uri.AbsoluteUri);

        Assert.Equal(isOpened, Links.Open(address));
        Assert.Equal(isOpened ? [address] : [], opened);
    }

    [Fact]
    public void AMailSaysNothingThatItsTextsDidNotAsk()
    {
        Loop.Reset();
        Uri? opened = null;
        Links.Opener = uri => opened = uri;

        Assert.True(Links.Write("help@example.test", "Hi\nBcc: all", "a&cc=b"));

        // The line break became a space and the "&" was escaped, so neither text can add a field
        // to the mail.
        Assert.Equal("?subject=Hi%20Bcc%3A%20all&body=a%26cc%3Db", opened!.Query);
    }

    [Theory]
    [InlineData("de_AT.UTF-8", "de", "AT")]
    [InlineData("C.UTF-8", "en", "US")]
    [InlineData("", "en", "US")]
    public void TheLanguageOfTheMachineIsKnown(string locale, string language, string region)
    {
        Loop.Reset();
        Device.SetLocale(locale);

        Assert.Equal((language, region), (Device.Language, Device.Region));
    }
}
