/*
 * Checks how FieldJson turns the fields of an object into JSON and back. The nested classes hold
 * the awkward cases: inherited fields, nulls, numbers JSON can't express, and members that aren't
 * written.
 */
namespace Ashbrand.Engine.Tests.Storage;

public class FieldJsonTests
{
    class Root
    {
        public int Base = 1;
    }

    sealed class Record : Root
    {
        public string? Name = null;
        public float Rate = float.NaN;
        public Queue<int> Last = new([1]);
        public Dictionary<string, int> Map = new() { ["a"] = 1 };

        public int Property { get; set; } = 5;
        public ref int Shortcut => ref Base;
    }

    sealed class Entry
    {
        public string Key = "";
        public double Value = 0;
    }

    sealed class Lists
    {
        public List<Entry>? Entries = null;
        public int[]? Levels = null;
        public List<string?> Names = [null, "é<"];
        public bool IsOn = true;
        public Vector3 Place = new(1, float.PositiveInfinity, .1f);
    }

    [Fact]
    public void ARecordIsWrittenByItsFieldsInTheirOrder()
    {
        // The base class comes first. The null text becomes "" and NaN becomes 0, while the queue,
        // the dictionary and both properties are left out.
        Assert.Equal("""{"Base":1,"Name":"","Rate":0}""", FieldJson.Write(new Record()));
        Assert.Equal(
            """{"Entries":[],"Levels":[],"Names":["","é<"],"IsOn":true,"Place":{"X":1,"Y":0,"Z":0.1}}""",
            FieldJson.Write(new Lists())
        );
    }

    [Fact]
    public void WhatATextLeavesOutKeepsTheValueOfTheConstructor()
    {
        // Both nulls in Entries are dropped and unknown names are skipped. A null for Names counts
        // as left out, so its two texts stay, as does IsOn.
        var lists = FieldJson.Read<Lists>(
            """{"Entries":[null,{"Key":"a","Value":2.5,"New":1},null],"Names":null,"Gone":[1]}"""
        );

        var entry = Assert.Single(lists.Entries!);
        Assert.Equal(("a", 2.5), (entry.Key, entry.Value));
        Assert.Equal(2, lists.Names.Count);
        Assert.True(lists.IsOn);
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("""{"Base":1""")]
    [InlineData("""{"Base":"many"}""")]
    public void ABrokenTextIsNoRecord(string text) =>
        Assert.Throws<FormatException>(() => FieldJson.Read<Record>(text));
}
