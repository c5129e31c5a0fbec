/*
 * Registers content under paths in the Catalog and checks when it is built, what a load returns
 * and what happens when building fails. Loop.Reset empties the catalog and unloads what was built,
 * so each test registers its own content after it.
 */
namespace Ashbrand.Engine.Tests.Catalogs;

public class CatalogTests
{
    sealed class Price : DataAsset
    {
        public static int Unloaded;
        public int Value;
        public string LoadedAs = "";

        protected internal override void OnLoaded() => LoadedAs = Name;

        protected internal override void OnUnloaded() => Unloaded++;
    }

    [Fact]
    public void ContentIsBuiltOnceAtItsFirstUseAndInSilence()
    {
        Loop.Reset();
        Catalog.Template("Props/Tree", () => Entity.New("Tree").Add<Probe>().Entity);
        Catalog.Add("Values/Price", () => new Price { Value = 3 });

        var tree = Catalog.Load<Entity>("Props/Tree")!;
        Assert.Same(tree, Catalog.Load<Entity>("Props/Tree"));
        Assert.Same(tree, Catalog.Load<Probe>("Props/Tree")!.Entity);
        Assert.Empty(Scenes.Roots);
        Assert.False(tree.Get<Probe>()!.IsRunning);
        // The template stays out of the scene and doesn't run; only its copies do.
        Assert.True(tree.Copy().Get<Probe>()!.IsRunning);

        var price = Catalog.Load<Price>("Values/Price")!;
        Assert.Equal(("Price", 3), (price.LoadedAs, price.Value));
        Assert.Null(Catalog.Load<Entity>("Values/Price"));
        Assert.Null(Catalog.Load<Price>("Values/Nothing"));

        // The counter is static and outlives a test, so it must be cleared before the reset that
        // is measured.
        Price.Unloaded = 0;
        Loop.Reset();
        Assert.Equal(1, Price.Unloaded);
        Assert.False(Catalog.Has("Values/Price"));
    }

    [Fact]
    public void BrokenContentIsMissingAndReportedOnce()
    {
        Loop.Reset();
        Catalog.Add<string>("Broken", () => throw new FormatException("no text"));
        // Asking for itself while it is being built gives null, so the builder falls back to "end"
        // instead of calling itself forever.
        Catalog.Add("Circle", () => Catalog.Load<string>("Circle") ?? "end");

        Assert.Null(Catalog.Load<string>("Broken"));
        Assert.Null(Catalog.Load<string>("Broken"));
        Assert.Equal("end", Catalog.Load<string>("Circle"));
        Assert.Single(Log.Errors);
    }
}
